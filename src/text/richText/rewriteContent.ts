import { createBlock, getStyleRanges, getWords } from './draftContent'
import type { DraftContent, StyleRange } from './types'

/** Puts other words into a styled text. What styled a whole paragraph stays, the rest goes with its words. */
export function rewriteContent(content: DraftContent, words: string): DraftContent {
  if (words === getWords(content)) return content
  const blocks = words.split('\n').map((text, index) => {
    const styles = getWholeStyles(content, index)
    return createBlock(
      text,
      styles.map((style) => ({ offset: 0, length: text.length, style })),
    )
  })
  return { ...content, blocks }
}

function getWholeStyles({ blocks }: DraftContent, index: number): string[] {
  const block = blocks[index] ?? blocks.at(-1)
  if (!block) return []
  const isWhole = ({ offset, length }: StyleRange) => offset === 0 && length >= block.text.length
  return getStyleRanges(block)
    .filter(isWhole)
    .map(({ style }) => style)
}
