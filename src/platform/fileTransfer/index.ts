import { createRequest, send } from './createRequest'
import { removeCopy } from './phone/removeCopy'
import type { SendFile } from './types'

export type * from './types'

/** Some pickers give the bare path of a file. */
const toAddress = (path: string): string =>
  path.startsWith('/') ? `file://${path.split('/').map(encodeURIComponent).join('/')}` : path

export const sendFile: SendFile = (transfer, { onProgress, onEnd }) => {
  const { file, size } = transfer
  const address = typeof file === 'string' ? toAddress(file) : null
  const events = {
    onProgress,
    onEnd(status: number) {
      if (status === 200 && address) removeCopy(address)
      onEnd(status)
    },
  }
  const request = createRequest(transfer, events)
  request.setRequestHeader('Content-Length', String(size))
  // Given an address, the device reads the file while it sends it.
  const content = address ? { uri: address } : file
  send(request, content as Blob, transfer, events)
  return { abort: () => request.abort() }
}
