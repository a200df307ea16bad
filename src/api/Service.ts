import { storeToken } from '../basics/disk/tokenStore'
import { logError } from '../log'
import { AccountApi } from './AccountApi'
import { Api } from './Api'
import { AuthApi } from './AuthApi'
import { EvernoteApi } from './EvernoteApi'
import { GoogleApi } from './GoogleApi'
import { SnsApi } from './SnsApi'
import type { ClientOptions, Credentials } from './types'
import { WebappApi } from './WebappApi'

type ServiceName = 'api' | 'auth' | 'webapp' | 'share' | 'account' | 'google' | 'evernote' | 'sns'
type ServiceConf = Record<ServiceName, { url: string }>

interface ServiceOptions {
  serviceConf: ServiceConf
  sourceName: string
  sourceVersion: string
  agent: string
  clientId: string
}

/** The one object through which the app reaches its servers; it knows who is signed in. */
export class Service implements Credentials {
  readonly serviceConf: ServiceConf
  readonly sourceName: string
  readonly sourceVersion: string
  readonly agent: string
  clientId: string
  authToken: string | null = null

  private storing: Promise<unknown> = Promise.resolve()
  private apiClient?: Api
  private googleClient?: GoogleApi
  private authClient?: AuthApi
  private evernoteClient?: EvernoteApi
  private webappClient?: WebappApi
  private accountClient?: AccountApi
  private snsClient?: SnsApi

  constructor({ serviceConf, sourceName, sourceVersion, agent, clientId }: ServiceOptions) {
    this.serviceConf = serviceConf
    this.sourceName = sourceName
    this.sourceVersion = sourceVersion
    this.agent = agent
    this.clientId = clientId
  }

  getClientId(): string {
    return this.clientId
  }

  /** The next request already carries the new token; the callback tells that it is stored. */
  setAuthToken(token: string | null, callback?: (error?: unknown) => void): void {
    this.authToken = token
    this.setToken(token).then(
      () => callback?.(),
      (error) => {
        logError('Service: error setting auth token', error)
        callback?.(error)
      },
    )
  }

  /** Changes of the stored token end in the order of the calls, so that a logout has the last word. */
  setToken(token: string | null): Promise<unknown> {
    const store = () => storeToken(token)
    this.storing = this.storing.then(store, store)
    return this.storing
  }

  updateClientId(clientId: string): void {
    this.clientId = clientId
  }

  isAuthenticated(): boolean {
    return typeof this.authToken === 'string' && this.authToken !== ''
  }

  api(): Api {
    this.apiClient ??= new Api(this.clientOptions('api'))
    return this.apiClient
  }

  google(): GoogleApi {
    this.googleClient ??= new GoogleApi(this.clientOptions('google'))
    return this.googleClient
  }

  auth(): AuthApi {
    this.authClient ??= new AuthApi(this.clientOptions('auth'))
    return this.authClient
  }

  evernote(): EvernoteApi {
    this.evernoteClient ??= new EvernoteApi(this.clientOptions('evernote'))
    return this.evernoteClient
  }

  webapp(): WebappApi {
    this.webappClient ??= new WebappApi(this.clientOptions('webapp'))
    return this.webappClient
  }

  account(): AccountApi {
    this.accountClient ??= new AccountApi(this.clientOptions('account'))
    return this.accountClient
  }

  sns(): SnsApi {
    this.snsClient ??= new SnsApi(this.clientOptions('sns'))
    return this.snsClient
  }

  private clientOptions(name: ServiceName): ClientOptions {
    const { sourceName, sourceVersion, agent } = this
    return { url: this.serviceConf[name].url, sourceName, sourceVersion, agent, service: this }
  }
}
