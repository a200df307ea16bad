import { getReaders } from '../../access/readers'
import { mayPatch } from '../../access/rights'
import type { Context } from '../../context'
import type { BranchRecord, EntityRecord } from '../../entities/records'
import { indexes } from '../../store/indexes'
import { amend } from '../amend'
import type { Change } from '../changes'
import { findUnseenMoves } from '../findUnseenMoves'
import { type Author, isService, service } from '../publish'
import { publishNew } from '../publishEntity'

/** With a branch goes everything below it, and every line and category that it was part of. */
export function keepBranches(context: Context, { type, before, after, author }: Change): void {
  if (type !== 'PAPER_ITEM') return
  if (after.deleted) {
    if (before?.deleted) return
    if (!isService(author)) keepOthers(context, after, author)
    removeAttached(context, after as BranchRecord, author)
    return
  }
  const hasNewText = before && before.text !== after.text
  if (before && before.richText !== after.richText) {
    const text = getPlainText(after.richText)
    if (text) amend(context, type, after._id, { text })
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

/**
 * Who deletes a branch doesn't mean what others have hung there unseen, and may not delete all that they have
 * seen: that goes to the idea bank.
 */
function keepOthers(context: Context, branch: EntityRecord, author: Author): void {
  const { store } = context
  const unseen = author.madeAt ? findUnseenMoves(context, 'PAPER_ITEM', author) : new Set()
  const deletion = { op: 'UPDATE', path: '/deleted', value: true } as const
  const mayGo = (child: BranchRecord) =>
    !unseen.has(child._id) && mayPatch(store, 'PAPER_ITEM', child, deletion, author.userId)
  const keepBelow = ({ _id }: EntityRecord) => {
    for (const child of store.find(indexes.branchesOfBranch, _id)) {
      if (child.deleted) continue
      if (mayGo(child)) keepBelow(child)
      else amend(context, 'PAPER_ITEM', child._id, { parentId: null })
    }
  }
  keepBelow(branch)
}

/** All of it counts as deleted by the same person, who may then restore it. */
function removeAttached(context: Context, branch: BranchRecord, { userId }: Author): void {
  const { store } = context
  const remove = (id: string) =>
    amend(context, 'PAPER_ITEM', id, { deleted: true }, service(userId))
  for (const child of store.find(indexes.branchesOfBranch, branch._id)) {
    remove(child._id)
  }
  for (const other of store.find(indexes.branchesOfPaper, branch.paperId)) {
    const isLine = other.sourceId === branch._id || other.targetId === branch._id
    const categoryMembers = other.categoryMembers.filter((id) => id !== branch._id)
    const isEmptied = categoryMembers.length === 0 && other.categoryMembers.length > 0
    if (other.deleted) continue
    if (isLine || isEmptied) remove(other._id)
    else amend(context, 'PAPER_ITEM', other._id, { categoryMembers })
  }
}

/** Lists of notes show a whiteboard item's words without their formatting. */
export function keepBoardItems(context: Context, { type, before, after }: Change): void {
  if (type !== 'PROJECT_BOARD_ITEM' || after.deleted || before?.text === after.text) return
  if (after.text) amend(context, type, after._id, { plainText: getPlainText(after.text) })
}

/** The words of formatted text, one line a paragraph. */
function getPlainText(content: unknown): string {
  const { blocks } = (content || {}) as { blocks?: { text?: string }[] }
  return Array.isArray(blocks) ? blocks.map(({ text }) => text ?? '').join('\n') : ''
}
