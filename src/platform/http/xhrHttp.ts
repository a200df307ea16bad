import { once } from './once'
import type { HttpRequest, HttpResult, SendHttp } from './types'

function readResult({ responseType }: HttpRequest, request: XMLHttpRequest): HttpResult {
  const { status, response } = request
  return responseType === 'blob'
    ? { status, bytes: new Uint8Array((response as ArrayBuffer | null) ?? []) }
    : { status, text: (response as string | null) ?? '' }
}

/** The HTTP client of phones and browsers. `fetch` wouldn't tell how much has gone out. */
export const xhrHttp: SendHttp = (request, onEnd, onBytes) => {
  const { method, url, headers, body, responseType } = request
  const transfer = new XMLHttpRequest()
  const end = once(onEnd)
  const fail = () => end({ status: 0 })
  transfer.open(method, url)
  for (const [name, value] of Object.entries(headers)) transfer.setRequestHeader(name, value)
  transfer.responseType = responseType === 'blob' ? 'arraybuffer' : 'text'
  transfer.onload = () => end(readResult(request, transfer))
  // Phones report a time limit of their own as neither a load nor an error.
  transfer.onloadend = fail
  if (onBytes) {
    transfer.onprogress = onBytes
    if (body !== undefined) transfer.upload.onprogress = onBytes
  }
  transfer.send(body)
  return {
    abort() {
      transfer.abort()
      fail()
    },
  }
}
