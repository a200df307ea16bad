import {
  appendFileSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  truncateSync,
} from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

/** How long a write may wait before it is on the disk for good. */
const LONGEST_DELAY = 10_000

/** The folder of the service, which can lose what was written last. */
export class ServiceDisk {
  readonly folder = mkdtempSync(join(tmpdir(), 'tovra-simulation-'))

  private readonly sizes: { at: number; path: string; size: number }[] = []

  /** Keeps in mind how far the journal has come. */
  note(at: number): void {
    const path = this.findJournal()
    const { sizes } = this
    if (path) sizes.push({ at, path, size: statSync(path).size })
    while (sizes[0] && sizes[0].at < at - LONGEST_DELAY) sizes.shift()
  }

  /** Takes back what was written since then, and gives it. */
  cutBack(since: number): string {
    const path = this.findJournal()
    const earlier = this.sizes.find((each) => each.at > since && each.path === path)
    if (!earlier) return ''
    const lost = readFileSync(earlier.path).toString('utf8', earlier.size)
    truncateSync(earlier.path, earlier.size)
    return lost
  }

  /** Gives what is written there now. */
  read(): string {
    const path = this.findJournal()
    return path ? readFileSync(path, 'utf8') : ''
  }

  /** Lets the service believe that nothing is missing, as in a copy of an earlier day. */
  hideLoss(): void {
    const path = this.findJournal()
    if (path) appendFileSync(path, '[]\n')
  }

  remove(): void {
    rmSync(this.folder, { recursive: true })
  }

  private findJournal(): string | undefined {
    const name = readdirSync(this.folder).find((each) => /^journal-\d+/.test(each))
    return name && join(this.folder, name)
  }
}
