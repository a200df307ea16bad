import type { EntityAttributes } from '../src/entities/BaseModel'
import type { EntityManager } from '../src/entities/EntityManager'
import type { MemoryFiles } from '../src/platform/files/memoryFiles'
import type { CredentialEntries } from '../src/platform/secureStore/index.node'
import type { Chance } from './Chance'
import { SimulatedNetwork } from './SimulatedNetwork'
import type { World } from './World'

export type ClientProgram = typeof import('./clientProgram')
type Process = { owner: object; app: ClientProgram; brisko: InstanceType<ClientProgram['Brisko']> }

const QUEUE_FILE = '/documents/db/OUTBOUND_MESSAGES.db'

/** A device on which the app runs, crashes and starts again. What is on its disk stays. */
export class SimulatedClient {
  readonly network: SimulatedNetwork

  private process: Process | null = null

  private disk: MemoryFiles | null = null

  private queuedAtEnd: string[] = []

  private readonly credentials: CredentialEntries = new Map()

  constructor(
    readonly name: string,
    token: string,
    private readonly world: World,
    private readonly chance: Chance,
    private readonly clockError: number,
  ) {
    this.network = new SimulatedNetwork(world, chance)
    this.credentials.set('tovra-token', { username: 'BriskoToken', password: token })
  }

  get isRunning(): boolean {
    return this.process !== null
  }

  get app(): ClientProgram {
    return this.getProcess().app
  }

  get controller() {
    return this.process?.brisko.controller
  }

  /** None while the app starts or is signed out. */
  get entityManager(): EntityManager | null {
    const { controller } = this
    return controller?.entityManager?.user ? controller.entityManager : null
  }

  newId(): string {
    return this.app.newId()
  }

  start(): void {
    const owner = {}
    const globals = this.world.time.createGlobals(owner, this.clockError)
    const app = this.world.programs.client(globals, this.chance, (line) => this.log(line))
    this.disk = this.disk?.restart() ?? app.createMemoryFiles()
    app.useFiles(this.disk)
    app.useCredentials(this.credentials)
    app.setRandom(this.chance.next)
    app.useHttp(this.network.createHttp(globals))
    app.useRealtime(this.network.createRealtime(globals))
    const brisko = new app.Brisko()
    this.process = { owner, app, brisko }
    const { disk } = this
    void disk.powerCut.then(() => {
      if (this.disk === disk) this.kill()
    })
    // A device tells whoever begins to listen how things stand.
    void brisko.start().then(() => app.network.report(this.network.isUp))
  }

  /** Ends the process wherever it is. */
  kill(): void {
    if (!this.process) return
    this.log('---- killed')
    const { messageQueue = [] } = this.controller?.outboundMessageManager ?? {}
    this.queuedAtEnd = messageQueue.map(({ _id }) => _id)
    this.world.time.end(this.process.owner)
    this.disk?.cutPowerAfter(0)
    this.process = null
  }

  /** Kills the process in the middle of one of its next writes. */
  cutPowerSoon(): void {
    const { disk } = this
    disk?.cutPowerAfter(disk.changes + this.chance.below(6), this.chance.next())
  }

  failNextWrite(): void {
    this.disk?.failWrites(1, this.chance.next())
  }

  setNetwork(isUp: boolean): void {
    this.network.isUp = isUp
    this.process?.app.network.report(isUp)
  }

  forgetFaults(): void {
    this.disk?.failWrites(0)
    this.disk?.cutPowerAfter(Number.POSITIVE_INFINITY)
  }

  /** The messages that an ended process had in memory only: nobody will ever hear of them. */
  async getLostMessageIds(): Promise<string[]> {
    if (this.process || !this.disk) return []
    this.disk = this.disk.restart()
    const isThere = await this.disk.exists(QUEUE_FILE)
    const lines = isThere ? (await this.disk.readText(QUEUE_FILE)).split('\n') : []
    const whole = lines.filter(isJson).join('\n')
    return this.queuedAtEnd.filter((id) => !whole.includes(id))
  }

  /** What its screen does: fetches the content of a board that isn't loaded. */
  openBoard(id: string): void {
    const { entityManager } = this
    const board = entityManager?.getCollection('PROJECT')?.get(id)
    if (!entityManager || !board || board.loaded) return
    const success = () => entityManager.setProjectLoaded(board, true)
    entityManager.retrieveEntity({ type: 'PROJECT', id, force: true, success })
  }

  /** Nothing is under way: all is sent, acknowledged and applied. */
  isSettled(): boolean {
    const { controller, entityManager } = this
    if (!controller || !entityManager || controller.isLoading || !controller.isOnline) return false
    if (controller.outboundMessageManager?.messageQueue.length !== 0) return false
    if (controller.processingInboundMessageQueue || controller.waitingReloads.length > 0) {
      return false
    }
    return controller.inboundMessageManager?.isQueueEmpty() === true
  }

  /** Whether the service has told this client everything; asks it on a line of its own. */
  async isUpToDate(): Promise<boolean> {
    const expected = this.controller?.inboundMessageManager?.getExpectedSequenceNumber()
    const { status, body } = await this.ask(`/api/v2/messages?start=${expected}`)
    return status === 200 && (body as { messages: unknown[] }).messages.length === 0
  }

  /** The user's data as the service has them. */
  async getServerData(projectIds: string[]): Promise<Record<string, EntityAttributes[]>> {
    const query = projectIds.map((id) => `projectIds[]=${id}`).join('&')
    const { body } = await this.ask(`/api/v2/init?${query}`)
    return body as Record<string, EntityAttributes[]>
  }

  private async ask(path: string): Promise<{ status: number; body: unknown }> {
    const headers = {
      'X-Client-Id': this.controller?.service.getClientId() ?? '',
      'X-Auth-Token': this.credentials.get('tovra-token')?.password ?? '',
    }
    const url = `http://localhost${path}`
    const answer = await this.world.answer({ method: 'GET', url, headers, body: '' })
    return { status: answer?.status ?? 0, body: answer?.text ? JSON.parse(answer.text) : null }
  }

  private getProcess(): Process {
    if (!this.process) throw new Error(`${this.name} doesn't run`)
    return this.process
  }

  private log(line: string): void {
    this.world.log(`${this.name} ${line}`)
  }
}

function isJson(line: string): boolean {
  try {
    JSON.parse(line)
    return true
  } catch {
    return false
  }
}
