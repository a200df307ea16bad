import { readFile } from './readFile'
import type { FileTransfer, SendFile } from './types'

export type * from './types'

async function put({ url, file, contentType, longestSilence }: FileTransfer, abort: AbortSignal) {
  const signal = AbortSignal.any([abort, AbortSignal.timeout(longestSilence)])
  const headers = { 'Content-Type': contentType }
  const { status } = await fetch(url, {
    method: 'PUT',
    headers,
    body: await readFile(file),
    signal,
  })
  return status
}

/** Sends over the real network, but tells no progress. */
const sendFromNode: SendFile = (transfer, { onEnd }) => {
  const controller = new AbortController()
  const end = (status: number) => {
    if (!controller.signal.aborted) onEnd(status)
  }
  void put(transfer, controller.signal).then(end, () => end(0))
  return { abort: () => controller.abort() }
}

let send = sendFromNode

/** Puts another way to send files in place of the real one, or around it. */
export function useFileTransfer(way: SendFile = sendFromNode): void {
  send = way
}

export { sendFromNode }

export const sendFile: SendFile = (transfer, events) => send(transfer, events)
