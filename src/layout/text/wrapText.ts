import type { TextStyle } from './advances'
import { getAdvance, getStringWidth, toPixels } from './getStringWidth'
import { splitGraphemes } from './splitGraphemes'
import { getTextStyle, type TextSpan } from './textProperties'

export type TextLine = {
  spans: TextSpan[]
  maxFontSize: number
  /** The next line goes on with the same word. */
  endsInWord?: boolean
}

type Font = { size: number; style: TextStyle }

const MIN_FIRST_FONT_SIZE = 16

const LINE_BREAK = /(\r?\n)/

/** The parts of a word that each fit into the width. A part has at least one character. */
function cutWord(word: string, { size, style }: Font, width: number): string[] {
  const parts: string[] = []
  let part = ''
  let advance = 0
  for (const grapheme of splitGraphemes(word)) {
    const own = getAdvance(grapheme, style)
    if (part && toPixels(advance + own, size) > width) {
      parts.push(part.trim())
      part = ''
      advance = 0
    }
    part += grapheme
    advance += own
  }
  return [...parts, part]
}

class LineFiller {
  private line: TextLine = { spans: [], maxFontSize: MIN_FIRST_FONT_SIZE }

  readonly lines = [this.line]

  /** What earlier spans take of the line, not counting the spaces between their words. */
  private taken = 0

  constructor(private readonly width: number) {}

  private raise(fontSize: number): void {
    this.line.maxFontSize = Math.max(this.line.maxFontSize, fontSize)
  }

  private startLine(maxFontSize: number): void {
    this.line = { spans: [], maxFontSize }
    this.lines.push(this.line)
    this.taken = 0
  }

  /** The new line begins with the break itself; who draws the line leaves it out. */
  breakLine(span: TextSpan, fontSize: number): void {
    this.raise(fontSize)
    this.startLine(fontSize)
    this.line.spans.push(span)
  }

  add({ text, textProps }: TextSpan, font: Font): void {
    this.raise(font.size)
    let pending = ''
    let wordsWidth = 0
    for (const [word, isRest] of this.getWords(text, font)) {
      const longer = pending ? `${pending} ${word}` : word
      if (this.fits(longer, font) || (!pending && !this.taken)) {
        pending = longer || ' '
      } else {
        this.line.spans.push({ text: pending.trim(), textProps })
        if (isRest) this.line.endsInWord = true
        this.startLine(font.size)
        pending = word
        wordsWidth = 0
      }
      wordsWidth += getStringWidth(word, font.size, font.style)
    }
    this.line.spans.push({ text: pending, textProps })
    this.taken += wordsWidth
  }

  private getWords(text: string, font: Font): [word: string, isRest: boolean][] {
    const parts = text.split(' ').map((word) => cutWord(word, font, this.width))
    return parts.flatMap((words) => words.map((word, i): [string, boolean] => [word, i > 0]))
  }

  private fits(text: string, { size, style }: Font): boolean {
    return this.taken + getStringWidth(text, size, style) <= this.width
  }
}

/** Breaks a text into lines of a width. Without spans there are no lines. */
export function wrapText(spans: TextSpan[], width: number, baseFontSize: number): TextLine[] {
  if (spans.length === 0) return []
  const filler = new LineFiller(width)
  for (const { text, textProps } of spans) {
    const font = { size: textProps.fontSize ?? baseFontSize, style: getTextStyle(textProps) }
    text.split(LINE_BREAK).forEach((part, index, parts) => {
      if (index % 2 === 1) filler.breakLine({ text: part, textProps }, font.size)
      else if (part || parts.length === 1) filler.add({ text: part, textProps }, font)
    })
  }
  return filler.lines
}
