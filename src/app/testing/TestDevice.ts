import { TOKEN_ENTRY } from '../../basics/disk/tokenEntry'
import { createMemoryFiles } from '../../platform/files/index.node'
import type { StoredCredentials } from '../../platform/secureStore/types'
import type { Brisko } from '../brisko'
import type { TestServer } from './TestServer'

function loadModules() {
  return {
    files: require('../../platform/files') as typeof import('../../platform/files/index.node'),
    http: require('../../platform/http') as typeof import('../../platform/http/index.node'),
    realtime:
      require('../../platform/realtime') as typeof import('../../platform/realtime/index.node'),
    secureStore:
      require('../../platform/secureStore') as typeof import('../../platform/secureStore/index.node'),
    random: require('../../platform/random') as typeof import('../../platform/random/index.node'),
    network:
      require('../../platform/network') as typeof import('../../platform/network/index.node'),
    alerts: require('../../platform/alerts') as typeof import('../../platform/alerts/index.node'),
    push: require('../../platform/push') as typeof import('../../platform/push/index.node'),
    toasts: require('../../platform/toasts') as typeof import('../../platform/toasts'),
    store: require('../../basics/disk/store') as typeof import('../../basics/disk/store'),
    eventBus: require('../../basics/eventBus') as typeof import('../../basics/eventBus'),
    appInstance: require('../appInstance') as typeof import('../appInstance'),
  }
}

/** One run of the app, with modules of its own, as a new process has them. */
export class TestApp {
  readonly modules: ReturnType<typeof loadModules>
  readonly brisko: Brisko
  /** What the bus has carried, by name. */
  readonly events: string[] = []
  private isOver = false

  constructor({ disk, credentials, server, loadMore }: TestDevice) {
    let modules = {} as ReturnType<typeof loadModules>
    jest.isolateModules(() => {
      modules = loadModules()
      loadMore?.()
    })
    this.modules = modules
    const { useFiles: mount } = modules.files
    const { useCredentials: unlock } = modules.secureStore
    const { useRealtime: tune } = modules.realtime
    const { useHttp: plugIn } = modules.http
    mount(disk)
    unlock(credentials)
    tune(server.connect)
    plugIn((request, onEnd) => (this.isOver ? { abort() {} } : server.send(request, onEnd)))
    modules.random.setRandom(() => 0.01)
    modules.push.pushDevice.token = 'a/b:c'
    modules.eventBus.EventBus.on('all', (name: string) => this.events.push(name))
    this.brisko = modules.appInstance.appInstance
  }

  get controller() {
    const { controller } = this.brisko
    if (!controller) throw new Error('The app has no controller yet')
    return controller
  }

  get entityManager() {
    const { entityManager } = this.controller
    if (!entityManager) throw new Error('The app has no entity manager')
    return entityManager
  }

  getStored(key: string): Promise<unknown> {
    return new Promise((resolve) => this.modules.store.Store.get(key, resolve))
  }

  /** Nothing of this run reaches anyone any more. */
  kill(): void {
    this.isOver = true
    jest.clearAllTimers()
  }
}

/** A phone: its disk and its credentials outlive each run of the app. Needs a fake clock. */
export class TestDevice {
  disk = createMemoryFiles()
  readonly credentials = new Map<string, StoredCredentials>()
  private app: TestApp | null = null

  /** `loadMore` requires what else belongs to the app under test, once a run. */
  constructor(
    readonly server: TestServer,
    readonly loadMore?: () => void,
  ) {}

  signIn(password = 'token'): void {
    this.credentials.set(TOKEN_ENTRY.service, { username: TOKEN_ENTRY.username, password })
  }

  /** Starts the app; one that is running ends without a warning. */
  async start(): Promise<TestApp> {
    if (this.app) {
      this.app.kill()
      this.disk = this.disk.restart()
    }
    const app = new TestApp(this)
    this.app = app
    void app.brisko.start()
    await pass()
    return app
  }
}

/** Lets everything run that is due within the time. */
export const pass = async (ms = 100): Promise<void> => {
  await jest.advanceTimersByTimeAsync(ms)
}
