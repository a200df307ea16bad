import { createRequest, send } from './createRequest'
import type { SendFile } from './types'

export type * from './types'

/** Some pickers give the bare path of a file. */
const toAddress = (path: string): string =>
  path.startsWith('/') ? `file://${path.split('/').map(encodeURIComponent).join('/')}` : path

export const sendFile: SendFile = (transfer, events) => {
  const { file, size } = transfer
  const request = createRequest(transfer, events)
  request.setRequestHeader('Content-Length', String(size))
  // Given an address, the device reads the file while it sends it.
  const content = typeof file === 'string' ? { uri: toAddress(file) } : file
  send(request, content as Blob, transfer, events)
  return { abort: () => request.abort() }
}
