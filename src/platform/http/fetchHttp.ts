import type { HttpRequest, HttpResult, SendHttp } from './types'

async function exchange(request: HttpRequest, signal: AbortSignal): Promise<HttpResult> {
  const { method, url, headers, body, responseType } = request
  const answer = await fetch(url, { method, headers, body, signal })
  const { status } = answer
  if (responseType === 'blob') return { status, bytes: new Uint8Array(await answer.arrayBuffer()) }
  return { status, text: await answer.text() }
}

/** The HTTP client of every platform: phones, browsers and Node all have `fetch`. */
export const fetchHttp: SendHttp = (request, onEnd) => {
  const controller = new AbortController()
  let ended = false
  const end = (result: HttpResult) => {
    if (ended) return
    ended = true
    onEnd(result)
  }
  const fail = () => end({ status: 0 })
  void exchange(request, controller.signal).then(end, fail)
  return {
    abort() {
      controller.abort()
      fail()
    },
  }
}
