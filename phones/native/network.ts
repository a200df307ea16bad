import { Buffer } from 'node:buffer'
import { type ClientRequest, request as openRequest } from 'node:http'
import type { PhoneSystem } from '../../scripts/phoneBundles'
import { tellApp } from './appEvents'
import { enterApp, type Members } from './engine'
import { SharedObject } from './expoClasses'
import { quietModule } from './quietModule'

interface Request {
  method: string
  url: string
  headers: Record<string, string>
  body?: string | Uint8Array
}

interface Answer {
  status: number
  headers: Record<string, string>
  body: Buffer
}

/** Requests without an answer yet, but for the live connection, which always waits for news. */
export const unanswered = new Set<ClientRequest>()

/** Gives either an answer or the reason why there is none. */
function send(
  { method, url, headers, body }: Request,
  onEnd: (answer: Answer | null, reason: string) => void,
): ClientRequest {
  const request = openRequest(url, { method, headers })
  const end = (answer: Answer | null, reason = '') => enterApp(() => onEnd(answer, reason))
  const fail = ({ message }: Error) => end(null, message)
  if (!url.includes('/subscribe/')) unanswered.add(request)
  request.on('close', () => unanswered.delete(request))
  request.on('error', fail)
  request.on('response', (response) => {
    const parts: Buffer[] = []
    response.on('error', fail)
    response.on('data', (part: Buffer) => parts.push(part))
    response.on('end', () => {
      const fields = Object.entries(response.headers).map(([name, value]) => [name, String(value)])
      const answer = { headers: Object.fromEntries(fields), body: Buffer.concat(parts) }
      end({ status: response.statusCode ?? 0, ...answer })
    })
  })
  request.end(body)
  return request
}

interface RequestBody {
  string?: string
  base64?: string
}

const readBody = ({ string, base64 }: RequestBody) =>
  base64 === undefined ? string : Buffer.from(base64, 'base64')

const open = new Map<number, ClientRequest>()
let lastId = 0

/** What `XMLHttpRequest` asks for. */
function sendForXhr(id: number, request: Request, responseType: string): void {
  const sent = send(request, (answer, reason) => {
    open.delete(id)
    if (answer) {
      const { status, headers, body } = answer
      tellApp('didReceiveNetworkResponse', [id, status, headers, request.url])
      const data = body.toString(responseType === 'base64' ? 'base64' : 'utf8')
      tellApp('didReceiveNetworkData', [id, data])
    }
    tellApp('didCompleteNetworkResponse', [id, reason, false])
  })
  open.set(id, sent)
}

const abortRequest = (id: number) => void open.get(id)?.destroy()

interface AppleRequest {
  method: string
  url: string
  headers: Record<string, string>
  data: RequestBody
  responseType: string
}

const appleNetworking = quietModule({
  abortRequest,
  sendRequest({ data, responseType, ...request }: AppleRequest, tellId: (id: number) => void) {
    lastId += 1
    tellId(lastId)
    sendForXhr(lastId, { ...request, body: readBody(data) }, responseType)
  },
})

const androidNetworking = quietModule({
  abortRequest,
  sendRequest(
    method: string,
    url: string,
    id: number,
    headers: [string, string][],
    data: RequestBody,
    responseType: string,
  ) {
    const request = { method, url, headers: Object.fromEntries(headers), body: readBody(data) }
    sendForXhr(id, request, responseType)
  },
})

const WIFI = { type: 'wifi', isConnected: true, isInternetReachable: true, details: {} }

export const createNetworkModules = (system: PhoneSystem): Record<string, Members> => ({
  Networking: system === 'ios' ? appleNetworking : androidNetworking,
  RNCNetInfo: quietModule({ getCurrentState: async () => ({ ...WIFI }) }),
})

/** What `fetch` asks for. */
class NativeResponse extends SharedObject {
  answer: Answer | null = null

  get status() {
    return this.answer?.status ?? -1
  }

  get _rawHeaders() {
    return Object.entries(this.answer?.headers ?? {})
  }

  get statusText() {
    return ''
  }

  get url() {
    return ''
  }

  get redirected() {
    return false
  }

  async startStreaming() {
    return new Uint8Array(this.answer?.body ?? [])
  }

  cancelStreaming() {}

  async arrayBuffer() {
    return (await this.startStreaming()).buffer
  }

  async text() {
    return this.answer?.body.toString() ?? ''
  }
}

interface FetchOptions {
  method: string
  headers: [string, string][]
}

class NativeRequest extends SharedObject {
  private request?: ClientRequest

  constructor(private readonly response: NativeResponse) {
    super()
  }

  start(url: string, { method, headers }: FetchOptions, body?: Uint8Array) {
    const request = { method, url, headers: Object.fromEntries(headers), body: body ?? undefined }
    return new Promise<void>((done, fail) => {
      this.request = send(request, (answer, reason) => {
        this.response.answer = answer
        if (answer) done()
        else fail(new Error(reason))
      })
    })
  }

  cancel() {
    this.request?.destroy()
  }
}

export const fetchModule = { NativeRequest, NativeResponse }
