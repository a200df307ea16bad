import { getStyleRanges, isDraftContent } from '../../text/richText/draftContent'
import { RICH_TEXT_COLOURS } from '../../text/richText/richTextColours'
import type { DraftBlock, TextRange } from '../../text/richText/types'
import { splitBidiRuns } from './splitBidiRuns'
import { NAMED_SIZES } from './textProperties'

/** A box in a colour on which a text of the same colour has to change. */
export type BoxColour = 'white' | 'black' | false

type Look = { size: string | number; style: string; weight: string; decor: string; fill: string }

type StyledSpan = Look & {
  /** The same for spans that look the same; entities have none. */
  key?: string
  text: string
  color?: string
  isEntity: boolean
}

type Changes = ReadonlyMap<string, Partial<StyledSpan>>

/** What each stored style changes. */
function getChanges(boxColour: BoxColour, sizeOffset: number): Changes {
  const colours = {
    ...RICH_TEXT_COLOURS,
    white: boxColour === 'white' ? '#3A3A3C' : '#FFFFFF',
    black: boxColour === 'black' ? '#FFFFFF' : 'rgba(0,0,0,0.8)',
  }
  const changes = new Map<string, Partial<StyledSpan>>([
    ['BOLD', { weight: 'bold' }],
    ['ITALIC', { style: 'italic' }],
    ['UNDERLINE', { decor: 'underline' }],
  ])
  for (const [name, pixels] of NAMED_SIZES) changes.set(name, { size: `${pixels + sizeOffset}px` })
  for (const [name, color] of Object.entries(colours)) changes.set(name, { color })
  return changes
}

/** Where each run of one writing direction begins. */
function getRunStarts(text: string): Set<number> {
  const starts = new Set<number>()
  let offset = 0
  for (const run of splitBidiRuns(text)) {
    starts.add(offset)
    offset += run.length
  }
  return starts
}

const covers = ({ offset, length }: TextRange, index: number): boolean =>
  offset <= index && index < offset + length

function buildSpans(block: DraftBlock, look: Look, changes: Changes): StyledSpan[] {
  const { text, entityRanges } = block
  const ranges = getStyleRanges(block)
  const runStarts = getRunStarts(text)
  const spans: StyledSpan[] = []
  for (let index = 0; index < text.length; index++) {
    const entity = entityRanges.find((range) => covers(range, index))
    if (entity) {
      const whole = text.slice(entity.offset, entity.offset + entity.length)
      if (index === entity.offset) spans.push({ ...look, text: whole, isEntity: true })
      continue
    }
    const span: StyledSpan = { ...look, text: text.charAt(index), isEntity: false }
    for (const range of ranges) {
      if (covers(range, index)) Object.assign(span, changes.get(range.style))
    }
    span.key = [span.weight, span.style, span.decor, span.size, span.color].join('')
    const previous = spans.at(-1)
    if (previous?.key === span.key && !runStarts.has(index)) previous.text += span.text
    else spans.push(span)
  }
  return spans
}

/** The pieces of a text that look the same throughout and are written in one direction. */
export function buildRichTextSpans(
  content: unknown,
  size: Look['size'],
  style: string,
  weight: string,
  decor: string,
  fill: string,
  boxColour: BoxColour = false,
  sizeOffset = 0,
): StyledSpan[] {
  if (!isDraftContent(content)) return []
  const changes = getChanges(boxColour, sizeOffset)
  const look = { size, style, weight, decor, fill }
  return content.blocks.flatMap((block) => buildSpans(block, look, changes))
}
