import { DataFile } from './dataFile'
import { DocumentIndex, type Move } from './documentIndex'
import {
  type Contents,
  type Document,
  documentLine,
  operationLine,
  updateLine,
} from './documentLines'
import { FileStorage } from './fileStorage'
import { logError } from './log'
import { runCallback } from './runCallback'

export type Done = (error: Error | null) => void
/** Told how many documents were written or removed. */
export type Counted = (error: Error | null, count: number) => void
export type Found<T> = (error: Error | null, documents: T[]) => void

/** What changes documents, by lines at the end of the file. */
interface Change extends Move {
  /** Made when its turn comes, from the documents as they are then. */
  text(): string
  /** Nothing that came before it counts any more. */
  isClearing?: boolean
  count: number
  done: Counted | undefined
  /** Why it isn't on disk. */
  error?: Error
}

/** Anything else, which runs alone. */
type Step = () => Promise<void>

/** A file of so few lines is rewritten almost as fast as it is appended to. */
const SHORT_FILE = 500

const CLEARING = operationLine(['clear'])

/**
 * Documents in one file, found by their `_id`. In memory it keeps only the ids: documents go to
 * whoever asks for them. Operations run one at a time, in the order of the calls; changes that wait
 * at the same time go to disk together.
 */
export class DocumentDatabase<T extends Document> {
  private readonly file: DataFile
  private readonly ids = new DocumentIndex()
  private lines = 0

  private waiting: (Change | Step)[] = []
  private isWorking = false
  /** The lines on their way to disk. */
  private writing = ''
  /** Some lines are kept elsewhere until they are in the file. */
  private hasKeptLines = false
  private hasBegun = false
  private isLoaded = false

  /** What loading has read, until somebody needs to know which documents there are. */
  private unseen: (() => Contents<T>) | null = null

  /** The same, for the first one who asks for the documents. */
  private fresh: (() => Contents<T>) | null = null

  /** The file's length after its last compaction, and what has come since. */
  private length = 0
  private added = 0
  private maxAdded = Number.POSITIVE_INFINITY

  private compactionTimer: ReturnType<typeof setInterval> | undefined

  /** The file lies in the folder of `FileStorage`. */
  constructor(fileName: string) {
    this.file = new DataFile(fileName)
  }

  /** Opens the file. A broken line costs no more than its own change. */
  load(done: Done): void {
    this.ask(async () => {
      const error = await this.attempt('load', () => this.open())
      this.tell(() => done(error))
    })
  }

  /** Whether the file had broken lines, so that changes are missing. */
  get hasLostLines(): boolean {
    return this.file.hasLostLines
  }

  has(id: string): boolean {
    return this.index.has(id)
  }

  count(): number {
    return this.index.count()
  }

  /** All documents, oldest first. They belong to the caller. */
  findAll(done: Found<T>): void {
    this.findLater((error, read) => done(error, read()))
  }

  /** As above, for who may never need them: they are made when they are read, which is for once. */
  findLater(done: (error: Error | null, read: () => T[]) => void): void {
    const tell = (error: Error | null, contents: (() => Contents<T>) | null) =>
      this.tell(() => done(error, () => [...(contents?.().documents.values() ?? [])]))
    const fresh = this.takeFresh()
    if (fresh) {
      void Promise.resolve().then(() => tell(null, fresh))
      return
    }
    this.ask(async () => {
      let found: (() => Contents<T>) | null = null
      const error = await this.attempt('read', async () => {
        found = this.takeFresh() ?? (await this.file.read<T>())
      })
      tell(error, found)
    })
  }

  insert(documents: T[], done?: Counted): void {
    this.add(documents, () => documents.map(documentLine).join(''), done)
  }

  /** As above, but a crash leaves all of them or none; so does whatever damages the file. */
  insertTogether(documents: T[], done?: Counted): void {
    if (documents.length < 2) this.insert(documents, done)
    else this.add(documents, () => operationLine(['insert', ...documents]), done)
  }

  /** Replaces the document with the same id, or adds it. */
  put(document: T, done?: Counted): void {
    this.insert([document], done)
  }

  /** Changes some fields of a stored document; a document that isn't there stays away. */
  update(id: string, fields: Partial<T>, done?: Counted): void {
    const isThere = this.mayHold(id)
    this.change({
      text: () => (isThere ? updateLine(id, fields) : ''),
      ids: [],
      isThere: true,
      count: isThere ? 1 : 0,
      done,
    })
  }

  remove(ids: string[], done?: Counted): void {
    const removed = [...new Set(ids)].filter((id) => this.mayHold(id))
    this.change({
      text: () => (removed.length > 0 ? operationLine(['remove', ...removed]) : ''),
      ids: removed,
      isThere: false,
      count: removed.length,
      done,
    })
  }

  /** What is inserted in the same turn replaces all others: a crash leaves the ones or the others. */
  removeAll(done?: Counted): void {
    const ids = this.index.list()
    this.change({
      text: () => '',
      isClearing: true,
      ids,
      isThere: false,
      count: ids.length,
      done,
    })
  }

  /**
   * Rewrites the file without what no longer counts. A long file must hold as much of that as of
   * documents: to rewrite megabytes for each removed document would make the app stutter.
   */
  compact(done?: Done): void {
    this.ask(async () => {
      const isDue = this.isLoaded && this.isWorthCompacting()
      const error = isDue
        ? await this.attempt('compact', async () => {
            const { lines, length } = await this.file.compact()
            this.lines = lines
            this.length = length
            this.added = 0
          })
        : null
      if (done) this.tell(() => done(error))
    })
  }

  setAutocompactionInterval(milliseconds: number): void {
    this.stopAutocompaction()
    this.compactionTimer = setInterval(() => this.compact(), milliseconds)
  }

  /** For a file whose few documents change all the time: it stays within a few times their length. */
  compactAfter(characters: number): void {
    this.maxAdded = characters
  }

  stopAutocompaction(): void {
    clearInterval(this.compactionTimer)
  }

  /** Which documents there are. */
  private get index(): DocumentIndex {
    const { unseen } = this
    this.unseen = null
    if (unseen) {
      const { documents, lines } = unseen()
      this.lines = lines
      this.ids.reset(documents.keys())
      if (this.isMostlyWaste()) this.compact()
    }
    return this.ids
  }

  private isWorthCompacting(): boolean {
    if (this.unseen) return false
    return this.isMostlyWaste() || (this.lines > this.index.storedCount && this.lines <= SHORT_FILE)
  }

  private isMostlyWaste(): boolean {
    return this.lines > 0 && this.lines >= 2 * this.index.storedCount
  }

  /** Before the file has been read, any document may be in it. */
  private mayHold(id: string): boolean {
    return !this.isLoaded || this.has(id)
  }

  private add(documents: T[], text: () => string, done?: Counted): void {
    this.change({
      text,
      ids: documents.map((document) => document._id),
      isThere: true,
      count: documents.length,
      done,
    })
  }

  private change(change: Change): void {
    this.fresh = null
    this.index.expect(change)
    this.ask(change)
  }

  private ask(task: Change | Step): void {
    this.waiting.push(task)
    if (this.isWorking) return
    this.isWorking = true
    void this.work()
  }

  private async work(): Promise<void> {
    const forget = FileStorage.whenLeaving(() => void Promise.resolve().then(this.keepLines))
    // What is asked for in one go also goes to disk in one go.
    await null
    if (!this.hasBegun) await this.catchUp()
    while (this.waiting.length > 0) {
      const changes = this.takeChanges()
      if (changes.length > 0) await this.write(changes)
      else await (this.waiting.shift() as Step)()
      if (this.hasKeptLines) this.keepLines()
    }
    this.isWorking = false
    forget()
  }

  /**
   * First of all adds what an earlier page had no time to write. Some of it may be there: the last lines
   * count. What a full disk doesn't take stays where it is until a later change finds room.
   */
  private async catchUp(): Promise<void> {
    this.hasBegun = true
    const { file } = this
    file.unwritten = FileStorage.getUnwritten(file.name)
    if (!file.unwritten) return
    this.hasKeptLines = true
    await new Promise((resolve) => file.append('', resolve))
    this.keepLines()
  }

  /** The page may close before they are in the file. */
  private readonly keepLines = (): void => {
    const waiting = this.getWaitingChanges().map((change) =>
      change.isClearing ? CLEARING : this.textOf(change),
    )
    const lines = this.file.unwritten + this.writing + waiting.join('')
    if (lines || this.hasKeptLines) FileStorage.keepUnwritten(this.file.name, lines)
    this.hasKeptLines = lines !== ''
  }

  private takeChanges(): Change[] {
    const step = this.waiting.findIndex((task) => typeof task === 'function')
    return this.waiting.splice(0, step < 0 ? this.waiting.length : step) as Change[]
  }

  private write(changes: Change[]): Promise<void> {
    let text = ''
    let isNew = false
    for (const change of changes) {
      if (change.isClearing) {
        text = ''
        isNew = true
      } else text += this.textOf(change)
    }
    const isEmpty = this.isLoaded && !this.unseen && this.lines === 0
    if (!text && (isEmpty || !isNew)) {
      this.finish(changes, null)
      return Promise.resolve()
    }
    this.writing = isNew ? CLEARING + text : text
    // Should the page end right after the write, older lines alone would come back over these.
    if (this.hasKeptLines) this.keepLines()
    return new Promise((resolve) => {
      const done = (error: Error | null) => {
        this.writing = ''
        if (error) logError('DB: failed to write', this.file.name, error)
        this.finish(changes, error)
        this.noteGrowth(text.length)
        resolve()
      }
      if (isNew) this.file.rewrite(text).then(() => done(null), done)
      else this.file.append(text, done)
    })
  }

  private noteGrowth(added: number): void {
    this.added += added
    if (this.added <= Math.max(this.maxAdded, 2 * this.length)) return
    // The next try comes after as much again, also when this one fails.
    this.added = 0
    this.compact()
  }

  private textOf(change: Change): string {
    try {
      return change.text()
    } catch (error) {
      logError('DB: a document has no JSON form', this.file.name, error)
      change.error = error as Error
      return ''
    }
  }

  private finish(changes: Change[], error: Error | null): void {
    let hasFailed = error !== null
    // What the file held before them counts first.
    const { index } = this
    for (const change of changes) {
      this.lines = change.isClearing && !error ? 0 : this.lines + change.count
      change.error ??= error ?? undefined
      if (change.error) hasFailed = true
      // Also of what was found in the file since it was asked for.
      else if (change.isClearing) index.reset([])
      else index.confirm(change)
    }
    if (hasFailed || this.waiting.length === 0) index.expectOnly(this.getWaitingChanges())
    for (const change of changes) this.settle(change, change.error ?? null)
  }

  private settle({ done, count }: Change, error: Error | null): void {
    if (done) this.tell(() => done(error, error ? 0 : count))
  }

  private async open(): Promise<void> {
    const contents = await this.file.read<T>()
    this.unseen = contents
    this.isLoaded = true
    this.fresh = this.getWaitingChanges().length > 0 ? null : contents
  }

  private takeFresh(): (() => Contents<T>) | null {
    const { fresh } = this
    this.fresh = null
    return fresh
  }

  private getWaitingChanges(): Change[] {
    return this.waiting.filter((task) => typeof task !== 'function')
  }

  private async attempt(what: string, work: () => Promise<void>): Promise<Error | null> {
    try {
      await work()
      return null
    } catch (error) {
      logError(`DB: failed to ${what}`, this.file.name, error)
      return error instanceof Error ? error : new Error(String(error))
    }
  }

  private tell(callback: () => void): void {
    runCallback('DocumentDatabase', callback)
  }
}
