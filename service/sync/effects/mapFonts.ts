import { deepCopy } from '../../../src/basics/deepCopy'
import { isEqual } from '../../../src/basics/isEqual'
import { getFontStyles, setFont } from '../../../src/layout/styles/DepthRichText'
import type { DepthSettings } from '../../../src/models/maps/paperAttributes'
import { createBlock, createContent, isDraftContent } from '../../../src/text/richText/draftContent'
import type { Context } from '../../context'
import type { BranchRecord } from '../../entities/records'
import { indexes } from '../../store/indexes'
import type { Change } from '../changes'

/**
 * Gives every branch the font that its map now wants at the branch's depth. Clients that hold the map
 * do the same by themselves, so there is nothing to publish.
 */
export function setBranchFonts(context: Context, { type, before, after }: Change): void {
  const settings = after.depthSettings as DepthSettings[] | null | undefined
  if (type !== 'PAPER' || !before || !Array.isArray(settings) || settings.length === 0) return
  if (isEqual(before.depthSettings ?? null, settings)) return
  const branches = context.store.find(indexes.branchesOfPaper, after._id)
  let level = branches.filter((branch) => branch.type === 'mainidea')
  for (let depth = 0; level.length > 0 && depth < branches.length; depth += 1) {
    for (const branch of level) {
      const richText = applyFont(branch, settings, depth)
      context.store.put('PAPER_ITEM', { ...branch, richText })
    }
    level = level.flatMap(({ _id }) => context.store.find(indexes.branchesOfBranch, _id))
  }
}

function applyFont({ richText, text }: BranchRecord, settings: DepthSettings[], depth: number) {
  const content = richText ? deepCopy(richText) : createContent([createBlock(text ?? '', [])])
  const styles = getFontStyles(settings, depth)
  if (isDraftContent(content)) for (const block of content.blocks) setFont(block, styles)
  return content
}
