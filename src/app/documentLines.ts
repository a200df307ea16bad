/*
 * A data file holds one JSON line a change, oldest first:
 *
 *   {"_id": "a", …}                     a document, new or in place of the one with its id
 *   ["insert", {"_id": "a", …}, …]      several of them, which a crash leaves whole or not at all;
 *                                       they come last, in this order
 *   ["update", "a", {"b": 1}, "c"]      a stored document with new values of some fields, and without
 *                                       others
 *   ["remove", "a", "b"]                documents taken out
 *   ["clear"]                           all documents taken out
 *
 * A crash or a full disk can leave a broken line; the next one then begins after an empty line.
 */

export interface Document {
  _id: string
}

type Operation =
  | ['insert', ...documents: Document[]]
  | ['update', id: string, fields: object, ...absent: string[]]
  | ['remove', ...ids: string[]]
  | ['clear']

export const documentLine = (document: Document): string => `${JSON.stringify(document)}\n`

export const operationLine = (operation: Operation): string => `${JSON.stringify(operation)}\n`

/** Fields that are undefined go away, as they do in a document that is written whole. */
export function updateLine(id: string, fields: object): string {
  const absent = Object.entries(fields).filter(([, value]) => value === undefined)
  return operationLine(['update', id, fields, ...absent.map(([name]) => name)])
}

export interface Contents<V> {
  /** By document id, in the order in which the documents came. */
  documents: Map<string, V>
  lines: number
}

type OnBrokenLine = (id: string | undefined) => void

/** Reads a data file into its documents. */
export function readDocuments<T extends Document>(
  text: string,
  onBrokenLine: OnBrokenLine,
): Contents<T> {
  const form: Form<T> = {
    parse: parseDocument,
    take: (document) => checkDocument(document) as T,
    idOf,
    open: (document) => document,
    onBrokenLine,
  }
  return replayAtOnce(text, form) ?? replay(text, form)
}

/**
 * A data file without what no longer counts: one line a document. Only in an unsound file is each
 * line looked into; else most are copied, at a fraction of the cost.
 */
export function compactLines(text: string, isSound: boolean): string[] {
  const { documents } = replay<string | Document>(text, {
    parse: isSound ? (line) => line : checkLine,
    take: checkDocument,
    idOf: (value) => (typeof value === 'string' ? idOfLine(value) : value._id),
    open: (value) => (typeof value === 'string' ? parseDocument(value) : value),
    onBrokenLine: () => {},
  })
  return Array.from(documents.values(), (value) =>
    typeof value === 'string' ? `${value}\n` : documentLine(value),
  )
}

interface Form<V> {
  /** Throws when the line is broken. */
  parse(line: string): V
  /** Of a document that is parsed already. Throws when it is none. */
  take(document: Document): V
  idOf(value: V): string
  /** The document itself, which an update then changes. */
  open(value: V): V & object
  onBrokenLine: OnBrokenLine
}

/** Reads all lines as one list, which takes two thirds of the time; null when a line is broken. */
function replayAtOnce<V>(text: string, form: Form<V>): Contents<V> | null {
  const documents = new Map<string, V>()
  try {
    const lines = JSON.parse(`[${text.trimEnd().replaceAll('\n', ',')}]`) as unknown[]
    for (const line of lines) {
      if (Array.isArray(line)) applyOperation(line as Operation, documents, form)
      else add(line as Document, documents, form)
    }
    return { documents, lines: lines.length }
  } catch {
    return null
  }
}

function add<V>(document: Document, documents: Map<string, V>, form: Form<V>): void {
  const value = form.take(document)
  documents.set(form.idOf(value), value)
}

function replay<V>(text: string, form: Form<V>): Contents<V> {
  const documents = new Map<string, V>()
  let lines = 0
  for (let start = 0; start < text.length; ) {
    const newline = text.indexOf('\n', start)
    const end = newline < 0 ? text.length : newline
    if (end > start) {
      lines += 1
      applyLine(text.slice(start, end), documents, form)
    }
    start = end + 1
  }
  return { documents, lines }
}

function applyLine<V>(line: string, documents: Map<string, V>, form: Form<V>): void {
  try {
    if (line.startsWith('[')) {
      applyOperation(JSON.parse(line), documents, form)
    } else {
      const value = form.parse(line)
      documents.set(form.idOf(value), value)
    }
  } catch {
    form.onBrokenLine(/^\{"_id":"([^"]+)"/.exec(line)?.[1])
  }
}

function applyOperation<V>(operation: Operation, documents: Map<string, V>, form: Form<V>): void {
  if (operation[0] === 'insert') {
    for (const document of operation.slice(1) as Document[]) {
      if (isDocument(document)) {
        documents.delete(document._id)
        add(document, documents, form)
      } else form.onBrokenLine(undefined)
    }
  } else if (operation[0] === 'clear') {
    documents.clear()
  } else if (operation[0] === 'remove') {
    for (const id of operation.slice(1)) documents.delete(id)
  } else {
    const [, id, fields, ...absent] = operation
    const value = documents.get(id)
    if (value === undefined) return
    const document = Object.assign(form.open(value), fields)
    for (const name of absent) Reflect.deleteProperty(document, name)
    documents.set(id, document)
  }
}

const parseDocument = <T extends Document>(line: string): T => checkDocument(JSON.parse(line)) as T

const isDocument = (value: Document | null): boolean => typeof value?._id === 'string'

function checkDocument(document: Document): Document {
  if (!isDocument(document)) throw new Error('Not a document')
  return document
}

const idOf = (document: Document) => document._id

function checkLine(line: string): string {
  parseDocument(line)
  return line
}

const ID_START = '{"_id":"'

/** Most documents begin with their id, which then needs no parsing. */
function idOfLine(line: string): string {
  const id = line.slice(ID_START.length, line.indexOf('"', ID_START.length))
  return line.startsWith(ID_START) && !id.includes('\\') ? id : parseDocument(line)._id
}
