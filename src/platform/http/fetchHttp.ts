import { once } from './once'
import type { HttpRequest, HttpResult, SendHttp } from './types'

async function exchange(
  request: HttpRequest,
  signal: AbortSignal,
  onBytes?: () => void,
): Promise<HttpResult> {
  const { method, url, headers, body, responseType } = request
  const answer = await fetch(url, { method, headers, body, signal })
  onBytes?.()
  const { status } = answer
  if (responseType === 'blob') return { status, bytes: new Uint8Array(await answer.arrayBuffer()) }
  return { status, text: await answer.text() }
}

/** Node's HTTP client. Of the bytes on their way it only tells when the first ones of an answer come. */
export const fetchHttp: SendHttp = (request, onEnd, onBytes) => {
  const controller = new AbortController()
  const end = once(onEnd)
  const fail = () => end({ status: 0 })
  void exchange(request, controller.signal, onBytes).then(end, fail)
  return {
    abort() {
      controller.abort()
      fail()
    },
  }
}
