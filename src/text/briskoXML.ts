import { DomUtils } from 'htmlparser2'
import { clipText } from './clipText'
import { parseMarkup } from './parseMarkup'
import { textFromXML } from './textFromXML'

/** An element of parsed markup. */
export type MarkupElement = ReturnType<typeof DomUtils.findAll>[number]

const MAX_NAME_LENGTH = 65

const isBoardOrTask = ({ name, attribs }: MarkupElement): boolean =>
  name === 'entity' && ['PROJECT', 'TASK'].includes(attribs.type ?? '')

const isShortened = (element: MarkupElement): boolean =>
  element.name === 'remindernotes' || isBoardOrTask(element)

function findElements(
  markup: string,
  isWanted: (element: MarkupElement) => boolean,
): MarkupElement[] {
  const options = { withStartIndices: true, withEndIndices: true }
  return DomUtils.findAll(isWanted, parseMarkup(markup, options))
}

/** Where the content of an element begins and ends in its markup. */
function getContentRange({ children, endIndex }: MarkupElement): [number, number] {
  const end = (endIndex ?? 0) + 1
  return [children[0]?.startIndex ?? end, (children.at(-1)?.endIndex ?? end - 1) + 1]
}

/** The limit counts the markup as it is written, and no character reference is cut in half. */
function readShortened(markup: string): string {
  const clipped = clipText(markup, MAX_NAME_LENGTH)
  if (clipped === markup) return textFromXML(markup)
  const kept = clipped.slice(0, -1)
  const rest = markup.slice(markup.indexOf(kept) + kept.length)
  const whole = /^#?\w*;/.test(rest) ? kept.replace(/&#?\w*$/, '') : kept
  return `${textFromXML(whole).trimEnd()}…`
}

/** The plain text of entity markup, with long names of boards and tasks and long notes shortened. */
export function getTextFromBriskoXML(markup: string): string {
  let text = ''
  let position = 0
  for (const element of findElements(markup, isShortened)) {
    const [start, end] = getContentRange(element)
    if (start < position) continue
    text += textFromXML(markup.slice(position, start)) + readShortened(markup.slice(start, end))
    position = end
  }
  return text + textFromXML(markup.slice(position))
}

/** The name of the last board or task that the markup names; the whole text when there is none. */
export function getEntityNameFromBriskoXML(markup: string): string {
  const last = findElements(markup, isBoardOrTask).at(-1)
  return last ? readShortened(markup.slice(...getContentRange(last))) : textFromXML(markup)
}

/** Hands over the markup of the last element that names the entity, or an empty text. */
export function getEntityFromBriskoXML(
  markup: string,
  id: string | null | undefined,
  _entityManager: unknown,
  callback: (fragment: string) => void,
): void {
  if (!id) return
  const isNamed = ({ name, attribs }: MarkupElement) => name === 'entity' && attribs.id === id
  const last = findElements(markup, isNamed).at(-1)
  callback(last ? markup.slice(last.startIndex ?? 0, (last.endIndex ?? 0) + 1) : '')
}
