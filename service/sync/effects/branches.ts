import { getReaders } from '../../access/readers'
import type { Context } from '../../context'
import type { BranchRecord } from '../../entities/records'
import { amend } from '../amend'
import type { Change } from '../changes'
import { service } from '../publish'
import { publishNew } from '../publishEntity'

/** The plain text of a branch and its formatted one go together. */
export function keepBranchText(context: Context, { type, before, after }: Change): void {
  if (type !== 'PAPER_ITEM' || after.deleted) return
  const hasNewText = before && before.text !== after.text
  if (before && before.richText !== after.richText) {
    // Also an emptied one: only without any does the plain text stand alone.
    if (getBlocks(after.richText))
      amend(context, type, after._id, { text: getPlainText(after.richText) })
  } else if (hasNewText && after.text !== getPlainText(after.richText)) {
    // Formatted text is shown in place of plain text; the new words are in the plain one only.
    amend(context, type, after._id, { richText: '' })
  }
}

/** A task shows the branches that link it, also those of maps that a device hasn't loaded yet. */
export function showNewLinks(context: Context, { type, before, after }: Change): void {
  if (type !== 'PAPER_ITEM' || !before || after.deleted) return
  const countLinks = (branch: unknown) => (branch as BranchRecord).linkedEntities.length
  if (countLinks(after) <= countLinks(before)) return
  publishNew(
    context,
    type,
    after,
    getReaders(context.store, type, after as BranchRecord),
    service(),
  )
}

/** Lists of notes show a whiteboard item's words without their formatting. */
export function keepBoardItems(context: Context, { type, before, after }: Change): void {
  if (type !== 'PROJECT_BOARD_ITEM' || after.deleted || before?.text === after.text) return
  if (after.text) amend(context, type, after._id, { plainText: getPlainText(after.text) })
}

/** The words of formatted text, one line a paragraph. */
const getPlainText = (content: unknown): string =>
  (getBlocks(content) ?? []).map(({ text }) => text ?? '').join('\n')

function getBlocks(content: unknown): { text?: string }[] | undefined {
  const { blocks } = (content || {}) as { blocks?: { text?: string }[] }
  return Array.isArray(blocks) ? blocks : undefined
}
