import type { Patch } from '../../entities/patchEngine'
import type { PaperItemCollection } from '../../models/maps/PaperItemCollection'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import { isEqual } from '../isEqual'
import type { Controller } from './Controller'
import { isOwnEcho, type MessageWork } from './messageWork'

type CoverImage = { position?: unknown; rotation?: unknown }

/** Where the sender of a new layout has put one branch. */
type BranchLayoutRecord = {
  paperItemId: string
  relative: { x: number; y: number }
  controlPoints?: unknown[] | null
  coverImage?: CoverImage
}

const getBranches = (controller: Controller) =>
  controller.entityManager?.getCollection('PAPER_ITEM') as PaperItemCollection | undefined

const getPaper = (controller: Controller, { data }: MessageWork) =>
  controller.entityManager?.getCollection('PAPER')?.get(data.paperId as string)

/** Passes a branch's style down to its descendants. */
export function cascadeStyles(controller: Controller, work: MessageWork): void {
  const branch = getBranches(controller)?.get(work.data.paperItemId as string)
  if (!isOwnEcho(controller, work) && branch?.getType() === 'node') {
    const { entityManager } = controller
    if (entityManager) branch.propagateStyling(entityManager)
  }
  work.finish()
}

/** Moves the branches of a map that somebody laid out anew. */
export function updateLayout(controller: Controller, work: MessageWork): void {
  const records = work.data.paperItems as BranchLayoutRecord[] | undefined
  if (!isOwnEcho(controller, work) && records && records.length > 0) {
    for (const record of records) moveBranch(controller, record)
    getPaper(controller, work)?.trigger('paper:layout')
  }
  work.finish()
}

/** Silently, since the map view draws itself once for all of them; yet written, to outlast a restart. */
function moveBranch(controller: Controller, record: BranchLayoutRecord): void {
  const branch = getBranches(controller)?.get(record.paperItemId)
  if (!branch) return
  const patches: Patch[] = [{ op: 'UPDATE', path: '/relative', value: record.relative }]
  if (record.controlPoints !== undefined) {
    patches.push({ op: 'UPDATE', path: '/controlPoints', value: record.controlPoints })
  }
  if (branch.hasCoverImage() && record.coverImage) {
    const value = moveCoverImage(branch, record.coverImage)
    patches.push({ op: 'UPDATE', path: '/coverImage', value })
  }
  controller.entityManager?.updateEntity({
    entity: branch,
    patches,
    sendToServer: false,
    silent: true,
  })
}

function moveCoverImage(branch: PaperItemModel, { position, rotation }: CoverImage): CoverImage {
  const image = { ...(branch.get('coverImage') as CoverImage) }
  if (position !== undefined) image.position = position
  if (rotation !== undefined) image.rotation = rotation
  return image
}

export function updateImportance(controller: Controller, work: MessageWork): void {
  if (!isOwnEcho(controller, work)) {
    getPaper(controller, work)?.trigger('updateImportance', work.data)
  }
  work.finish()
}

const DISTANCE_X = 400
const STEP_Y = 50

/** Moves a branch's subtree into the mind map that has been made from the branch. */
export function convertPaperItemToPaper(controller: Controller, work: MessageWork): void {
  const branches = getBranches(controller)
  const branch = branches?.get(work.data.paperItemId as string)
  const paperId = (branch?.get('referencedEntity') as { _id?: string } | null)?._id
  const centre = paperId && branches?.filterByPaperIdAndType(paperId, 'mainidea').first()
  if (branches && branch && paperId && centre) {
    moveSubtree(controller, { branches, branch, paperId, centreId: centre.id })
  }
  work.finish()
}

type Move = {
  branches: PaperItemCollection
  branch: PaperItemModel
  paperId: string
  centreId: string
}

function moveSubtree(controller: Controller, { branches, branch, paperId, centreId }: Move): void {
  const { entityManager } = controller
  if (!entityManager) return
  const childCount = branches.filterByParentId(branch.id).length
  let y = 0
  branch.getDescendantModels(entityManager).forEach((descendant, index) => {
    y += STEP_Y * index
    const x = index < childCount / 2 ? DISTANCE_X : -DISTANCE_X
    const isChild = descendant.get('parentId') === branch.id
    descendant.updateLocal(entityManager, 'paperId', paperId)
    if (isChild) descendant.updateLocal(entityManager, 'parentId', centreId)
    if (!isEqual(descendant.get('relative'), { x, y })) {
      descendant.updateLocal(entityManager, 'relative', { x, y })
    }
    descendant.set('version', descendant.getVersion() + 1, { silent: true })
    descendant.depth = undefined
  })
}
