import type { Phone } from './Phone'
import type { Records } from './Records'
import { findSights, type Sight, type Step, startAgain } from './tour'

/** Something to do with a screen, and how it is told. */
interface Attempt {
  name: string
  run: () => void | Promise<void>
}

/**
 * What deletes, leaves or signs out takes away what is to be tried next, and another language its names.
 * The debug menu ends the app on purpose.
 */
const HARMFUL = /\b(?:delete|remove|leave|archive|log ?out|decline)\b|change language|debug menu/i

/** One number, date or time of a list stands for all. */
const toKind = (name: string): string => name.replace(/\d+/g, '0')

const TEXT = 'Some words 🙂'

async function turnAndBack(phone: Phone): Promise<void> {
  phone.turn()
  await phone.untilQuiet()
  phone.turn()
}

/** What is there to do now. What covers the rest comes last. */
const findAttempts = (phone: Phone): Attempt[] =>
  phone.dialogButtons.length > 0
    ? phone.dialogButtons.map(({ text, press }) => ({ name: `“${text}” in a dialog`, run: press }))
    : [
        ...phone.buttons.map((name) => ({ name: `“${name}”`, run: () => phone.press(name) })),
        ...phone.fields.map((name) => ({
          name: `words in “${name}”`,
          run: () => phone.type(name, TEXT),
        })),
        { name: 'a turn of the phone', run: () => turnAndBack(phone) },
      ]

/** Tries everything on one screen, and in what opens above it. */
class ScreenTrial {
  private readonly tried = new Set<string>()

  /** What has been done since the screen was opened. */
  private trail: string[] = []

  private readonly faults: string[] = []

  constructor(
    private readonly phone: Phone,
    private readonly sight: Sight,
  ) {}

  async run(): Promise<void> {
    await this.comeHere()
    for (let next = this.findNext(); next; next = this.findNext()) {
      if (this.tried.size === MOST) break
      await this.attempt(next)
      if (!this.isHere) await this.comeHere()
    }
    const { size } = this.tried
    const end = size === MOST ? ', the rest left out' : ''
    console.log(`${this.phone.system}: ${this.sight.name}: ${size} tried${end}`)
    for (const fault of this.faults) this.phone.report(fault)
  }

  private get isHere(): boolean {
    const { phone, sight } = this
    return !phone.hasCrashed && `${phone.screen}-`.startsWith(`${sight.screen}-`)
  }

  private findNext(): Attempt | undefined {
    const harmless = findAttempts(this.phone).filter(({ name }) => !HARMFUL.test(name))
    const fresh = harmless.findLast(({ name }) => !this.tried.has(toKind(name)))
    // A dialog must be answered, however often it comes.
    return fresh ?? (this.phone.dialogButtons.length > 0 ? harmless[0] : undefined)
  }

  private async attempt({ name, run }: Attempt): Promise<void> {
    this.tried.add(toKind(name))
    this.trail.push(name)
    await this.watch(async () => {
      await run()
      await this.phone.untilQuiet()
    })
  }

  private async comeHere(): Promise<void> {
    const { phone, sight } = this
    if (phone.hasCrashed) await startAgain.run(phone)
    await this.watch(async () => {
      await sight.go(phone)
      await phone.reach(sight.screen)
    })
    this.trail = []
    if (this.isHere) return
    await startAgain.run(phone)
    await sight.go(phone)
    await phone.reach(sight.screen)
  }

  /** Keeps what goes wrong, with what has led there. */
  private async watch(run: () => Promise<void>): Promise<void> {
    await run().catch((error) => this.phone.report(error))
    const way = this.trail.slice(-LAST).join(', ')
    this.faults.push(...this.phone.takeFaults().map((fault) => `After ${way}: ${fault}`))
  }
}

/** Long lists, and what attempts add to them, would keep one screen for ever. */
const MOST = 120

/** So many attempts before a fault are told. */
const LAST = 5

/** Screens of other records have the same buttons. */
const SAMPLE = 2

function isInSample({ screen }: Sight, at: number, sights: Sight[]): boolean {
  const [route] = screen.split('-')
  return sights.slice(0, at).filter((other) => other.screen.split('-')[0] === route).length < SAMPLE
}

/** Whatever can be done on each screen. It takes long. */
export const planPresses = (records: Records): Step[] =>
  findSights(records)
    .filter(isInSample)
    .map((sight) => ({
      name: sight.name,
      run: (phone) => new ScreenTrial(phone, sight).run(),
    }))
