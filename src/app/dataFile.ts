import { type Contents, compactLines, type Document, readDocuments } from './documentLines'
import { type FileCallback, FileStorage } from './fileStorage'
import { warn } from './log'

/** The file of one document database, which stays usable whatever a crash or a full disk left. */
export class DataFile {
  /** It may end in the middle of a line. */
  private isTorn = true
  /** All of its lines have been looked at. */
  private isChecked = false
  /** One of them may be broken. */
  private isDamaged = false
  /** It may not be there, or only under the second name that a rewrite has when it is cut off. */
  private isMisplaced = true

  /** Whether a line is missing: nobody knows what it held. */
  hasLostLines = false

  /** Lines that an earlier page had no time to write. They are the file's last ones until it has them. */
  unwritten = ''

  constructor(readonly name: string) {}

  /** Its documents are made when they are asked for: they cost far more than the text. */
  async read<T extends Document>(): Promise<() => Contents<T>> {
    let read = await this.readLater()
    let contents: Contents<T> | undefined
    const open = () => {
      contents ??= this.parse<T>(read())
      read = () => []
      return contents
    }
    // Who opens the file hears of what a crash has cut off.
    if (this.isTorn) open()
    return open
  }

  /** Its text in pieces of whole lines. */
  private async readLater(): Promise<() => string[]> {
    const { unwritten } = this
    const read = await this.readPieces()
    return unwritten ? () => [...read(), unwritten] : read
  }

  private async readPieces(): Promise<() => string[]> {
    await this.restore()
    const later = await new Promise<(() => string[]) | null>((resolve, reject) => {
      FileStorage.readLater(this.name, (error, read) => (error ? reject(error) : resolve(read)))
    })
    if (later) {
      this.isTorn = false
      return later
    }
    const text = await this.readText()
    this.isTorn = text !== '' && !text.endsWith('\n')
    return () => [text]
  }

  private parse<T extends Document>(pieces: string[]): Contents<T> {
    this.isChecked = true
    return readDocuments<T>(pieces, (id) => {
      this.isDamaged = true
      this.hasLostLines = true
      warn('DB: dropped a broken line', this.name, id)
    })
  }

  /** The way of every change: it makes no promise of its own. */
  append(lines: string, done: (error: Error | null) => void): void {
    if (this.isMisplaced) {
      this.restore().then(() => this.append(lines, done), done)
      return
    }
    FileStorage.appendFile(this.name, this.putBehind(this.unwritten + lines), (error) => {
      this.isTorn = error !== undefined
      if (error) this.isDamaged = true
      else this.unwritten = ''
      done(error ?? null)
    })
  }

  private putBehind(lines: string): string {
    return this.isTorn ? `\n${lines}` : lines
  }

  /** Leaves only the lines that count, and tells how many they are and how long. */
  async compact(): Promise<{ lines: number; length: number }> {
    const text = (await this.readText()) + this.putBehind(this.unwritten)
    const lines = compactLines(text, this.isChecked && !this.isDamaged)
    const rest = lines.join('')
    await this.rewrite(rest)
    return { lines: lines.length, length: rest.length }
  }

  /** Puts these lines in place of all others; a crash leaves the ones or the others. */
  async rewrite(lines: string): Promise<void> {
    await this.restore()
    this.isMisplaced = true
    await run((done) => FileStorage.crashSafeWriteFile(this.name, lines, done))
    this.unwritten = ''
    this.isMisplaced = false
    this.isTorn = false
    this.isChecked = true
    this.isDamaged = false
  }

  private async readText(): Promise<string> {
    await this.restore()
    return new Promise((resolve, reject) => {
      FileStorage.readFile(this.name, (error, text) => (error ? reject(error) : resolve(text)))
    })
  }

  private async restore(): Promise<void> {
    if (!this.isMisplaced) return
    await run((done) => FileStorage.mkdirp(this.name, done))
    await run((done) => FileStorage.ensureDatafileIntegrity(this.name, done))
    this.isMisplaced = false
  }
}

function run(operation: (done: FileCallback) => void): Promise<void> {
  return new Promise((resolve, reject) => {
    operation((error) => (error ? reject(error) : resolve()))
  })
}
