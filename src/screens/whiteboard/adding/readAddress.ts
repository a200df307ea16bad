import { address } from '../../../basics/kinds'

/** Anything else might run a script, or start any part of another app. */
const ADDRESS = /^(?:https?:\/\/[^\s/]|mailto:\S|tel:\S)\S*$/i

/** The address that somebody has typed, complete; null where it is none that can be opened and kept. */
export function readAddress(text: string): string | null {
  const typed = text.trim()
  const complete = typed.startsWith('//') ? `https:${typed}` : typed
  return ADDRESS.test(complete) ? (address.read(complete) ?? null) : null
}
