import { log } from '../../app/log'
import type { FileTransfer, TransferEvents } from './types'

/** A request that is ready to be sent. `fetch` wouldn't tell how much has gone out. */
export function createRequest(
  { url, contentType, timeout }: FileTransfer,
  { onProgress, onEnd }: TransferEvents,
): XMLHttpRequest {
  const request = new XMLHttpRequest()
  request.open('PUT', url)
  request.timeout = timeout
  request.setRequestHeader('Content-Type', contentType)
  request.upload.onprogress = ({ lengthComputable, loaded, total }) => {
    if (lengthComputable) onProgress(loaded, total)
    else log('UPLOAD: Progress of unknown length')
  }
  request.onload = () => onEnd(request.status)
  request.onerror = () => onEnd(0)
  request.ontimeout = () => onEnd(0)
  return request
}
