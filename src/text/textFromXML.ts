import { findNamedCharacter } from './namedCharacters'

const COMMENT_OR_TAG = /<!--[\s\S]*?(?:-->|$)|<[/!?]?[a-z](?:[^>"']|"[^"]*"|'[^']*')*>?/gi

const REFERENCE = /&(?:#(\d+)|#x([\da-f]+)|([a-z][a-z\d]*));/gi

/** What a reader sees of entity markup: the content of all elements, as plain text. */
export function textFromXML(markup: string | null | undefined): string {
  return decodeReferences((markup ?? '').replace(COMMENT_OR_TAG, ''))
}

export const decodeReferences = (markup: string): string => markup.replace(REFERENCE, decode)

function decode(reference: string, decimal?: string, hexadecimal?: string, name?: string): string {
  if (name) return findNamedCharacter(name) ?? reference
  const code = decimal ? Number.parseInt(decimal, 10) : Number.parseInt(hexadecimal ?? '', 16)
  return code <= 0x10ffff ? String.fromCodePoint(code) : '\ufffd'
}
