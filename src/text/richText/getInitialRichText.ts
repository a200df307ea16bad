import { createBlock, createContent } from './draftContent'
import type { DraftContent } from './types'

/** The plain text of a branch that was never styled. */
export const getInitialRichText = (paperItem: { getText(): string }): DraftContent =>
  createContent([createBlock(paperItem.getText(), [])])
