import { type Files, files } from '../../platform/files'
import { passTurn } from '../passTurn'
import { runCallback } from '../runCallback'

export type FileCallback = (error?: Error) => void
type ReadCallback = (error: Error | undefined, contents: string) => void

type Encoding = 'utf8'

/** Where every database file lies. */
export const databaseDirectory = () => `${files.documentDirectory}/db`

const pathOf = (name: string) => `${databaseDirectory()}/${name}`

/** A full rewrite goes here first, so that a crash leaves either this file or the old one whole. */
const twinOf = (name: string) => `${name}~`

/**
 * The files under every document database: the text files of one folder, by name. Each callback runs
 * once.
 */
export const FileStorage = {
  exists(name: string, callback: (exists: boolean) => void): void {
    files.exists(pathOf(name)).then(
      (exists) => runCallback('FileStorage.exists', () => callback(exists)),
      () => runCallback('FileStorage.exists', () => callback(false)),
    )
  },

  rename(name: string, newName: string, callback: FileCallback): void {
    report('rename', files.rename(pathOf(name), pathOf(newName)), callback)
  },

  writeFile(
    name: string,
    data: string,
    ...options: [callback: FileCallback] | [encoding: Encoding, callback: FileCallback]
  ): void {
    report('writeFile', files.writeText(pathOf(name), data), callbackOf(options))
  },

  appendFile(
    name: string,
    data: string,
    ...options: [callback: FileCallback] | [encoding: Encoding, callback: FileCallback]
  ): void {
    report('appendFile', files.appendText(pathOf(name), data), callbackOf(options))
  },

  readFile(
    name: string,
    ...options: [callback: ReadCallback] | [encoding: Encoding, callback: ReadCallback]
  ): void {
    const callback = callbackOf(options)
    files.readText(pathOf(name)).then(
      (contents) => runCallback('FileStorage.readFile', () => callback(undefined, contents)),
      (error) => runCallback('FileStorage.readFile', () => callback(error, '')),
    )
  },

  /** Like `readFile`, in pieces that are made when they are asked for; null where a write can be cut off. */
  readLater(
    name: string,
    callback: (error: Error | undefined, read: (() => string[]) | null) => void,
  ): void {
    const reading = files.readLater?.(pathOf(name)) ?? Promise.resolve(null)
    reading.then(
      (read) => runCallback('FileStorage.readLater', () => callback(undefined, read)),
      (error) => runCallback('FileStorage.readLater', () => callback(error, null)),
    )
  },

  /** Runs this when what isn't in the files yet may be lost. Returns what forgets it. */
  whenLeaving: (run: () => void): (() => void) => files.lastWords?.whenLeaving(run) ?? ignore,

  /** Keeps at once what the file lacks; an empty text when it lacks nothing any more. */
  keepUnwritten: (name: string, lines: string): void => files.lastWords?.keep(pathOf(name), lines),

  getUnwritten: (name: string): string => files.lastWords?.get(pathOf(name)) ?? '',

  unlink(name: string, callback: FileCallback): void {
    report('unlink', files.remove(pathOf(name)), callback)
  },

  /** Creates the folder that contains the file; that it can't is found out when the file is used. */
  mkdirp(_name: string, callback: FileCallback): void {
    report('mkdirp', files.makeDirectory(databaseDirectory()).catch(ignore), callback)
  },

  ensureFileDoesntExist(name: string, callback: FileCallback): void {
    report('ensureFileDoesntExist', removeIfThere(files, name).catch(ignore), callback)
  },

  flushToStorage(_name: string, callback: FileCallback): void {
    runCallback('FileStorage.flushToStorage', () => callback())
  },

  /** A long text comes in parts, each of which gets a turn of its own. */
  crashSafeWriteFile(
    name: string,
    data: string | readonly string[],
    callback: FileCallback = ignore,
  ): void {
    report('crashSafeWriteFile', rewrite(files, name, [data].flat()), callback)
  },

  /** Before a load: brings back a file whose rewrite was cut off, or creates it. */
  ensureDatafileIntegrity(name: string, callback: FileCallback): void {
    report('ensureDatafileIntegrity', restore(files, name), callback)
  },
}

/*
 * What takes several steps takes them all on one disk. Only tests change disks, and a process that
 * they have ended must not go on with its work on the next one's.
 */

async function rewrite(disk: Files, name: string, parts: readonly string[]): Promise<void> {
  const twin = twinOf(name)
  const [first = '', ...others] = parts
  try {
    await disk.writeText(pathOf(twin), first)
    for (const part of others) {
      await passTurn()
      await disk.appendText(pathOf(twin), part)
    }
  } catch (error) {
    // On a full disk, the part written would take the room that later changes need.
    await removeIfThere(disk, twin).catch(ignore)
    throw error
  }
  await disk.rename(pathOf(twin), pathOf(name))
}

async function restore(disk: Files, name: string): Promise<void> {
  const twin = twinOf(name)
  if (await disk.exists(pathOf(name))) return
  if (await disk.exists(pathOf(twin))) await disk.rename(pathOf(twin), pathOf(name))
  // Not a write: should the file be there after all, this leaves it whole.
  else await disk.appendText(pathOf(name), '')
}

async function removeIfThere(disk: Files, name: string): Promise<void> {
  if (await disk.exists(pathOf(name))) await disk.remove(pathOf(name))
}

function report(operation: string, work: Promise<void>, callback: FileCallback): void {
  const run = (error?: Error) => runCallback(`FileStorage.${operation}`, () => callback(error))
  work.then(() => run(), run)
}

function callbackOf<C>(options: [C] | [Encoding, C]): C {
  return options[options.length - 1] as C
}

function ignore(): void {}
