import type { HttpRequest, HttpResult, SendHttp } from '../../platform/http'
import { once } from '../../platform/http/once'

/** What a scripted server says: a status, a status with a JSON body, or a whole result. */
export type FakeAnswer = number | [status: number, body: unknown] | HttpResult

function toResult(answer: FakeAnswer): HttpResult {
  if (typeof answer === 'number') return { status: answer, text: '' }
  if (!Array.isArray(answer)) return answer
  const [status, body] = answer
  return { status, text: JSON.stringify(body) }
}

/**
 * A network for tests: keeps the requests and answers each on a later turn as the script says;
 * without an answer (null) a request hangs until it is aborted.
 */
export function fakeHttp(script: (request: HttpRequest) => FakeAnswer | null) {
  const requests: HttpRequest[] = []
  const sendHttp: SendHttp = (request, onEnd) => {
    requests.push(request)
    const end = once(onEnd)
    const answer = script(request)
    if (answer !== null) queueMicrotask(() => end(toResult(answer)))
    return { abort: () => end({ status: 0 }) }
  }
  return { requests, sendHttp }
}
