import { readFileSync, rmSync } from 'node:fs'
import { setTimeout as wait } from 'node:timers/promises'
import { createContext, runInContext } from 'node:vm'
import type { PhoneSystem } from '../scripts/phoneBundles'
import type { AppBundle } from './AppBundle'
import type { NativeSide, PhoneOptions, View } from './native'
import { buildNativeProgram } from './nativeProgram'
import { findViews, getText, isButton, isField, readTexts } from './screen'

/** Only what hangs takes so long, also on a busy machine. */
const HANGING = 20_000

const TURN = 20

/** So many turns without a change make a screen quiet. */
const STILL = 6

/** What moves for ever is looked at as it is then. */
const LONGEST = 150

const CRASHED = 'The app has crashed.'

type NativeProgram = Awaited<ReturnType<typeof buildNativeProgram>>

interface Device extends Pick<PhoneOptions, 'system' | 'folder' | 'manifest'> {
  bundle: AppBundle
}

interface Wait {
  look: () => void
  fail: (reason: string) => void
}

/** A phone with the app, and the hands and eyes of whoever holds it. */
export class Phone {
  /** What went wrong since the last look. */
  private faults: string[] = []

  private app!: NativeSide

  /** Grows whenever something is drawn. */
  private changes = 0

  /** They look at each change, since some screens only pass by. */
  private readonly waits = new Set<Wait>()

  private hasCrashed = false

  private constructor(
    private readonly device: Device,
    private readonly program: NativeProgram,
  ) {}

  static async create(device: Device): Promise<Phone> {
    return new Phone(device, await buildNativeProgram())
  }

  get system(): PhoneSystem {
    return this.device.system
  }

  /** Starts the app anew, with what it has stored. */
  start(): void {
    this.app?.endApp()
    this.hasCrashed = false
    const { bundle, ...device } = this.device
    const engine = createContext()
    this.app = this.program(engine).createNativeSide({
      ...device,
      onDraw: () => {
        this.changes += 1
        for (const { look } of [...this.waits]) look()
      },
      onCrash: (error) => this.crash(error),
      onLog: (level, text) => {
        if (level === 'error') this.report(text)
      },
    })
    try {
      runInContext(readFileSync(bundle.file, 'utf8'), engine, { filename: bundle.file })
      this.app.showApp('tovra')
    } catch (error) {
      this.crash(error)
    }
  }

  /** Ends the app, and deletes all that it has stored. */
  destroy(): void {
    this.app.endApp()
    rmSync(this.device.folder, { recursive: true, force: true })
  }

  report(error: unknown): void {
    this.faults.push(this.device.bundle.describe(error))
  }

  /** On a real phone the app is gone then. */
  private crash(error: unknown): void {
    this.report(error)
    this.hasCrashed = true
    this.app.endApp()
    for (const { fail } of [...this.waits]) fail(CRASHED)
  }

  takeFaults(): string[] {
    return this.faults.splice(0)
  }

  /** What is drawn, from the outermost views on. */
  get views(): View[] {
    return this.app.views
  }

  /** The key of the screen on top. */
  get screen(): string {
    return String(this.topScreen?.props.screenId ?? '')
  }

  /** The texts on the screen from top to bottom, and the names of what has none. */
  get texts(): string[] {
    return readTexts(this.views)
  }

  /** Follows a link into the app, as from a mail. */
  open(path: string): void {
    this.app.tellApp('url', { url: `tovra://${path}` })
  }

  /** Leaves the screen on top: by Android's button, or by the swipe of an iPhone. */
  async goBack(): Promise<void> {
    const { topScreen } = this
    if (this.system === 'android') this.app.tellApp('hardwareBackPress')
    else if (topScreen) this.app.sendEvent(topScreen, 'topDismissed', { dismissCount: 1 })
    await this.untilQuiet()
  }

  /** Waits for a screen, given its key or only its route, and for what comes with it. */
  async reach(screen: string): Promise<void> {
    const isThere = () => `${this.screen}-`.startsWith(`${screen}-`)
    await this.waitFor(`The screen ${screen}`, () => isThere() || undefined)
    await this.untilQuiet()
    if (this.texts.length === 0) throw new Error(`The screen ${screen} is empty`)
  }

  async press(name: string | RegExp): Promise<void> {
    const button = await this.find(name, isButton)
    await this.app.press(button)
  }

  async type(name: string, text: string): Promise<void> {
    this.app.type(await this.find(name, isField), text)
  }

  /** Waits for a text, and for what comes with it. */
  async see(text: string): Promise<void> {
    await this.waitFor(`“${text}”`, () => this.texts.includes(text) || undefined)
    await this.untilQuiet()
  }

  /** Waits until answers have come and nothing is drawn any more. */
  async untilQuiet(): Promise<void> {
    let still = 0
    for (let turn = 0; still < STILL && turn < LONGEST; turn += 1) {
      const { changes } = this
      await wait(TURN)
      still = this.app.isWaiting || this.changes !== changes ? 0 : still + 1
    }
  }

  private get topScreen(): View | undefined {
    return findViews(this.views, ({ name }) => name === 'RNSScreen').at(-1)
  }

  private find(name: string | RegExp, isMeant: (view: View) => boolean): Promise<View> {
    const isNamed = (text: string) => (typeof name === 'string' ? text === name : name.test(text))
    return this.waitFor(`“${name}”`, () =>
      findViews(this.views, (view) => isMeant(view) && isNamed(getText(view))).at(-1),
    )
  }

  private waitFor<Found>(what: string, look: () => Found | undefined): Promise<Found> {
    return new Promise((done, fail) => {
      const end = () => {
        clearTimeout(timer)
        this.waits.delete(wait)
      }
      const wait: Wait = {
        look: () => {
          const found = look()
          if (found === undefined) return
          end()
          done(found)
        },
        fail: (reason) => {
          end()
          fail(new Error(`${what} never came. ${reason}`))
        },
      }
      const timer = setTimeout(() => wait.fail(`Seen: ${this.texts.join(' | ')}`), HANGING)
      this.waits.add(wait)
      if (this.hasCrashed) wait.fail(CRASHED)
      else wait.look()
    })
  }
}
