import { CUT, keepDraft, readDraft } from '../../basics/disk/drafts'
import { isEqual } from '../../basics/isEqual'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { applyPatchesToRecord } from '../../entities/patchEngine'
import type { Point } from '../../models/attributeTypes'
import type { PaperItemAttributes } from '../../models/maps/branchAttributes'
import { findAttached } from '../../models/maps/findAttached'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import { saveText } from '../../models/twoWriters/saveText'
import { awaitsPaste, forgetTextsOn } from '../../models/words/leftTexts'
import { newId } from '../../platform/random'
import type { ProcessedCallback } from '../../sync/messages'
import { isDraftContent } from '../../text/richText/draftContent'
import { type BranchClone, getNextListPosition, restyleText } from './branchClones'
import type { LayoutManager } from './LayoutManager'
import { traverse } from './paperLayoutUtils'

/*
 * A cut deletes branches for everybody, and the first paste restores them with all that people have said
 * and linked there. Until the service has taken that, they are kept like an unsent text.
 */

/** What a cut has taken from a map. */
export type CutBranches = {
  id: string
  /** When, by this device's clock. */
  cutAt: number
  /** For each branch that was cut: itself and what hung on it, parents first. */
  branches: PaperItemAttributes[][]
  /** The lines and categories that lose something by it. Those that others add later come last. */
  attached: PaperItemAttributes[]
}

type Kept = CutBranches & {
  clones: BranchClone[]
  /** The service may not have taken the paste yet. */
  isPasted?: boolean
  /** The user has been reminded of it. */
  isTold?: boolean
}

type Restored = { clone: BranchClone; branches: PaperItemAttributes[] }

type Sending = { batchId?: string; processedCallback?: ProcessedCallback }

const getItems = ({ entityManager }: LayoutManager) => entityManager.getCollection('PAPER_ITEM')

const getPlace = ({ mindMap }: LayoutManager): string => CUT + mindMap.id

const getUserId = ({ entityManager }: LayoutManager): string => entityManager.user?.id ?? ''

const read = (engine: LayoutManager): Kept | null =>
  readDraft<Kept>(getUserId(engine), getPlace(engine))

/** To be called before the branches are deleted. */
export function keepCut(
  engine: LayoutManager,
  models: readonly PaperItemModel[],
  clones: readonly BranchClone[],
): CutBranches {
  const items = getItems(engine)
  const copy = ({ attributes }: PaperItemModel) => ({ ...attributes })
  const branches = models.map((top) => [top, ...items.getDescendants(top)].map(copy))
  const attached = findAttached(items, branches.flat())
  const cut = { id: newId(), cutAt: Date.now(), branches, attached }
  keepDraft(getUserId(engine), getPlace(engine), { ...cut, clones })
  return cut
}

/** By now, something else may have been cut. */
function forgetCut(engine: LayoutManager, { id }: CutBranches): void {
  if (read(engine)?.id === id) keepDraft(getUserId(engine), getPlace(engine), null)
}

/** The user gives up what was cut. What isn't back by now takes along what they have written there. */
export function dropCut(engine: LayoutManager, cut: CutBranches): void {
  forgetCut(engine, cut)
  const ids = cut.branches.flat().map(({ _id }) => _id)
  const gone = ids.filter((id) => !getItems(engine).get(id))
  forgetTextsOn(getUserId(engine), gone)
}

function markPasted(engine: LayoutManager, { id }: CutBranches): void {
  const kept = read(engine)
  if (kept?.id === id) keepDraft(getUserId(engine), getPlace(engine), { ...kept, isPasted: true })
}

/** What was cut before the map was opened, and hasn't been pasted since. */
export function readCut(engine: LayoutManager): Kept | null {
  const kept = read(engine)
  const ids = kept?.branches.flatMap(([top]) => top?._id ?? []) ?? []
  if (!kept || !ids.every((id) => getItems(engine).get(id))) return kept
  const { outboundMessageManager: queue } = engine.entityManager
  if (ids.every((id) => queue.getPendingUpdates(id).length === 0)) forgetCut(engine, kept)
  return null
}

/**
 * Hangs what was cut on the target, each top branch where its clone is to go. Gives the clones of those that
 * are back: others are still there, or were pasted before.
 */
export function restoreBranches(engine: LayoutManager, target: PaperItemModel): Set<BranchClone> {
  const { clipboard, cutBranches, entityManager } = engine
  if (!clipboard || !cutBranches) return new Set()
  const kept = read(engine)
  // Others may have tied more to it since.
  const cut = kept?.id === cutBranches.id ? kept : cutBranches
  const restored = clipboard.models.flatMap(({ id }, index): Restored[] => {
    const branches = cut.branches.find(([top]) => top?._id === id)
    const clone = clipboard.clones[index]
    return branches && clone && !getItems(engine).get(id) ? [{ clone, branches }] : []
  })
  engine.cutBranches = null
  if (restored.length === 0) {
    forgetCut(engine, cut)
    return new Set()
  }
  markPasted(engine, cut)
  const batchId = entityManager.beginBatch()
  const listen = pasteRefused(engine, { cut, restored, targetId: target.id })
  for (const each of restored) {
    restoreTree(engine, target, each, { batchId, processedCallback: listen(each.clone) })
  }
  restoreAttached(engine, cut, { batchId })
  entityManager.commitBatch({ batchId })
  for (const { branches } of restored) saveFonts(engine, branches, target)
  for (const model of clipboard.models) model.cut = false
  return new Set(restored.map(({ clone }) => clone))
}

/** What was cut here, as long as another cut would bring it back. */
function findWaiting(engine: LayoutManager): Kept | null {
  const { cutBranches: cut } = engine
  // A map that was drawn again has an engine of its own, where it may have been pasted.
  const kept = read(engine)
  if (!cut || kept?.id !== cut.id) return null
  return awaitsPaste(kept) && engine.hasEditPermission() ? kept : null
}

/** Whether to remind the user of what they have cut here, which happens once. */
export function takeReminder(engine: LayoutManager): boolean {
  const kept = findWaiting(engine)
  if (!kept || kept.isTold) return false
  keepDraft(getUserId(engine), getPlace(engine), { ...kept, isTold: true })
  return true
}

/**
 * What was cut and never pasted goes back where it was, before something else takes its place on the clipboard.
 * Tells whether anything is back.
 */
export function returnBranches(engine: LayoutManager): boolean {
  const { entityManager } = engine
  const cut = findWaiting(engine)
  if (!cut) return false
  const items = getItems(engine)
  const missing = cut.branches.filter(([top]) => top && !items.get(top._id))
  if (missing.length === 0) return false
  const batchId = entityManager.beginBatch()
  const idea = items.getMainIdea(engine.mindMap.id)
  const ids = new Set(missing.flat().map(({ _id }) => _id))
  for (const branch of missing.flat()) {
    const patches = startRestoring()
    const { parentId } = branch
    const isOrphan = parentId && !ids.has(parentId) && !items.get(parentId)
    if (isOrphan && idea) patches.update('parentId', idea.id)
    restore(engine, branch, patches, { batchId })
  }
  restoreAttached(engine, cut, { batchId })
  entityManager.commitBatch({ batchId })
  return true
}

/**
 * Once the service has answered for all, those that it hasn't restored whole are made anew. It may refuse those
 * too, from who has lost the right to edit: the cut stays on the clipboard then.
 */
function pasteRefused(
  engine: LayoutManager,
  { cut, restored, targetId }: { cut: CutBranches; restored: Restored[]; targetId: string },
): (clone: BranchClone) => ProcessedCallback {
  const refused = new Set<BranchClone>()
  let left = restored.flatMap(({ branches }) => branches).length
  return (clone) =>
    (status = 200) => {
      if (status !== 200) refused.add(clone)
      left -= 1
      if (left > 0) return
      const target = getItems(engine).get(targetId)
      for (const each of refused) engine.addSubTree(each, target, false)
      if (refused.size > 0) return
      restoreLateTies(engine, cut)
      forgetCut(engine, cut)
    }
}

/** The service may have heard of the cut after the paste, and only then have taken along what others had tied to it. */
function restoreLateTies(engine: LayoutManager, cut: CutBranches): void {
  const kept = read(engine)
  if (kept?.id !== cut.id) return
  const attached = kept.attached.slice(cut.attached.length)
  restoreAttached(engine, { ...cut, attached }, {})
}

const mirror = ({ x, y }: Point): Point => ({ x: 0 - x, y })

/** What was cut, in the fonts that it will have on the target. Each branch comes before those that hang on it. */
export function restyleBranches(
  engine: LayoutManager,
  branches: readonly PaperItemAttributes[],
  target: PaperItemModel,
): PaperItemAttributes[] {
  const depths = new Map<string | null, number>()
  const topDepth = target.calculateDepth(engine.entityManager) + 1
  return branches.map((branch) => {
    const parentDepth = depths.get(branch.parentId)
    const depth = parentDepth === undefined ? topDepth : parentDepth + 1
    depths.set(branch._id, depth)
    if (!branch.richText) return branch
    const richText = restyleText(engine, { ...branch }, depth) as PaperItemAttributes['richText']
    return { ...branch, richText }
  })
}

const startRestoring = () => new PatchBuilder<PaperItemAttributes>().update('deleted', false)

function restoreTree(
  engine: LayoutManager,
  target: PaperItemModel,
  { clone, branches }: Restored,
  sending: Sending,
): void {
  const isMirrored = target.isLeft() !== clone.relative.x < 0
  if (isMirrored) {
    traverse(clone, (each) => {
      each.relative = mirror(each.relative)
    })
  }
  const listPosition = getNextListPosition(engine, target)
  branches.forEach((branch, index) => {
    const patches = startRestoring()
    if (index === 0) {
      patches
        .update('parentId', target.id)
        .update('relative', clone.relative)
        .update('listPosition', listPosition)
    } else if (branch.relative) {
      // Another device may have hung all this on the other side meanwhile, and mirrored it.
      patches.update('relative', isMirrored ? mirror(branch.relative) : branch.relative)
    }
    restore(engine, branch, patches, sending)
  })
}

/** A font comes with the words, and somebody may have changed those. */
function saveFonts(
  engine: LayoutManager,
  branches: readonly PaperItemAttributes[],
  target: PaperItemModel,
): void {
  restyleBranches(engine, branches, target).forEach(({ _id, richText: mine }, index) => {
    const item = getItems(engine).get(_id)
    const begun = branches[index]?.richText
    if (!item || !isDraftContent(begun) || !isDraftContent(mine) || isEqual(begun, mine)) return
    saveText(item, 'richText', { begun, mine }, engine.entityManager)
  })
}

/** A line needs both its ends. A category has gone only if all its members were cut. */
function restoreAttached(engine: LayoutManager, cut: CutBranches, sending: Sending): void {
  const isHeld = (id: string | null | undefined) => getItems(engine).get(id) !== undefined
  const cutIds = new Set(cut.branches.flat().map(({ _id }) => _id))
  for (const item of cut.attached) {
    if (item.type === 'relationship') {
      if (isHeld(item.sourceId) && isHeld(item.targetId)) {
        restore(engine, item, startRestoring(), sending)
      }
      continue
    }
    const members = item.categoryMembers.filter((id) => cutIds.has(id) && isHeld(id))
    const hasGone = item.categoryMembers.every((id) => cutIds.has(id))
    if (members.length === 0 || !(hasGone || isHeld(item._id))) continue
    const patches = hasGone ? startRestoring() : new PatchBuilder<PaperItemAttributes>()
    for (const id of members) patches.add('categoryMembers', id)
    restore(engine, item, patches, sending)
  }
}

/** The device may still hold what the service hasn't deleted yet. */
function restore(
  engine: LayoutManager,
  attributes: PaperItemAttributes,
  builder: PatchBuilder<PaperItemAttributes>,
  sending: Sending,
): void {
  const { entityManager } = engine
  // Whoever had its notes open lost them with the cut, and can't give them back any more.
  if (attributes.userIdEditingTinymceNotes) builder.update('userIdEditingTinymceNotes', null)
  const patches = builder.getPatches()
  const { _id: id, version } = attributes
  if (!getItems(engine).get(id)) {
    // Its deletion is a version of its own, once the service has put that in order.
    const isOrdered = entityManager.outboundMessageManager.getPendingUpdates(id).length === 0
    const record = { ...attributes, version: isOrdered ? version + 1 : version }
    applyPatchesToRecord(record, patches)
    entityManager.addEntity({
      entityType: 'PAPER_ITEM',
      attributes: record,
      batchId: sending.batchId,
      sendToServer: false,
      setPersisted: true,
    })
  }
  const entity = getItems(engine).get(id)
  if (!entity) return
  entity.cut = false
  entityManager.updateEntity({ entity, patches, ...sending })
}
