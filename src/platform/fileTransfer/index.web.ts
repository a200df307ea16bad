import { createRequest, send } from './createRequest'
import { readFile } from './readFile'
import type { SendFile } from './types'

export type * from './types'

export const sendFile: SendFile = (transfer, events) => {
  const request = createRequest(transfer, events)
  let isAborted = false
  readFile(transfer.file).then(
    // The browser states the length by itself and lets nobody else do it.
    (content) => isAborted || send(request, content, transfer, events),
    () => isAborted || events.onEnd(0),
  )
  return {
    abort() {
      isAborted = true
      request.abort()
    },
  }
}
