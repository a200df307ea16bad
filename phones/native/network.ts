import { Buffer } from 'node:buffer'
import { type ClientRequest, request as openRequest } from 'node:http'
import type { PhoneSystem } from '../../scripts/phoneBundles'
import { tellApp } from './appEvents'
import { enterApp, type Members } from './engine'
import { SharedObject } from './expoClasses'
import type { PhoneOptions } from './PhoneOptions'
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

const running = new Set<ClientRequest>()

/** Whether the app waits for an answer. The live connection doesn't count: it always waits for news. */
export const isWaiting = (): boolean =>
  [...running].some(({ path }) => !path.includes('/subscribe/'))

let isOnline = true

let changeAnswer: PhoneOptions['changeAnswer']

const isJson = ({ 'content-type': type = '' }: Record<string, string>) =>
  type.startsWith('application/json')

const OFFLINE = 'The Internet connection appears to be offline.'

/** How each system tells that it has closed a connection, as it does to apps in the background. */
const CLOSED = {
  android: 'Software caused connection abort',
  ios: 'The network connection was lost.',
}

export function closeConnections(system: PhoneSystem): void {
  for (const request of running) request.destroy(new Error(CLOSED[system]))
}

/** Gives either an answer or the reason why there is none. */
function send(
  { method, url, headers, body }: Request,
  onEnd: (answer: Answer | null, reason: string) => void,
): ClientRequest {
  const request = openRequest(url, { method, headers })
  const end = (answer: Answer | null, reason = '') => enterApp(() => onEnd(answer, reason))
  const fail = ({ message }: Error) => end(null, message)
  running.add(request)
  request.on('close', () => running.delete(request))
  request.on('error', fail)
  request.on('response', (response) => {
    const parts: Buffer[] = []
    response.on('error', fail)
    response.on('data', (part: Buffer) => parts.push(part))
    response.on('end', () => {
      const fields = Object.entries(response.headers).map(([name, value]) => [name, String(value)])
      const headers: Record<string, string> = Object.fromEntries(fields)
      const content = Buffer.concat(parts)
      const body = isJson(headers) ? Buffer.from(changeAnswer(content.toString())) : content
      end({ status: response.statusCode ?? 0, headers, body })
    })
  })
  if (isOnline) request.end(body)
  else request.destroy(new Error(OFFLINE))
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

const WIFI = { type: 'wifi', isConnected: true, details: {} }
const NO_NETWORK = { type: 'none', isConnected: false, details: null }

const describeNetwork = (system: PhoneSystem) => ({
  ...(isOnline ? WIFI : NO_NETWORK),
  // iOS knows only of the nearest network.
  ...(system === 'android' && { isInternetReachable: isOnline }),
})

/** The network comes, or goes. */
export function changeNetwork(system: PhoneSystem, isThere: boolean): void {
  isOnline = isThere
  tellApp('netInfo.networkStatusDidChange', describeNetwork(system))
}

export function createNetworkModules(options: PhoneOptions): Record<string, Members> {
  isOnline = options.isOnline
  changeAnswer = options.changeAnswer
  return {
    Networking: options.system === 'ios' ? appleNetworking : androidNetworking,
    RNCNetInfo: quietModule({
      getCurrentState: async () => describeNetwork(options.system),
    }),
  }
}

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
