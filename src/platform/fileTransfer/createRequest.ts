import { log } from '../../log'
import { abortOnStandstill } from './abortOnStandstill'
import type { FileTransfer, TransferEvents } from './types'

/** A request that is ready to be sent. `fetch` wouldn't tell how much has gone out. */
export function createRequest(
  { url, contentType }: FileTransfer,
  { onProgress, onEnd }: TransferEvents,
): XMLHttpRequest {
  const request = new XMLHttpRequest()
  request.open('PUT', url)
  request.setRequestHeader('Content-Type', contentType)
  request.upload.onprogress = ({ lengthComputable, loaded, total }) => {
    if (lengthComputable) onProgress(loaded, total)
    else log('UPLOAD: Progress of unknown length')
  }
  request.onload = () => onEnd(request.status)
  request.onerror = () => onEnd(0)
  // Phones have a time limit of their own.
  request.ontimeout = () => onEnd(0)
  return request
}

export function send(
  request: XMLHttpRequest,
  content: Blob,
  { longestSilence }: FileTransfer,
  { onEnd }: TransferEvents,
): void {
  abortOnStandstill(request, longestSilence, () => onEnd(0))
  request.send(content)
}
