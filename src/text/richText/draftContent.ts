import { newId } from '../../platform/random'
import type { DraftBlock, DraftContent, StyleRange } from './types'

export const createKey = (): string => newId().slice(0, 8)

export const createBlock = (text: string, inlineStyleRanges: StyleRange[]): DraftBlock => ({
  key: createKey(),
  text,
  type: 'unstyled',
  depth: 0,
  inlineStyleRanges,
  entityRanges: [],
  data: {},
})

export const createContent = (blocks: DraftBlock[]): DraftContent => ({ blocks, entityMap: {} })

/** Stored text may also be markup, or nothing. */
export const isDraftContent = (content: unknown): content is DraftContent =>
  Array.isArray((content as DraftContent | null | undefined)?.blocks)

export const getWords = ({ blocks }: DraftContent): string =>
  blocks.map(({ text }) => text).join('\n')

export const getStyleRanges = (block: DraftBlock): StyleRange[] =>
  (block.inlineStyleRanges ?? block.inlineStyleRanged ?? []).filter(({ style }) => style)

/** A range over the whole block. */
export const styleBlock = ({ text }: DraftBlock, style: string): StyleRange => ({
  offset: 0,
  length: text.length,
  style,
})
