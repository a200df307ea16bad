import type { EntityManager } from '../../../../entities/EntityManager'
import type { PaperItemModel } from '../../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../../models/maps/PaperModel'
import { hasBranchRight } from '../../../../ui/rights/branchRights'
import { isConnected } from './createConnection'

/** What can be done with several items of a map at once. */
export type SelectionTool = 'style' | 'category' | 'connection' | 'tasks' | 'delete'

/** The selected items that are still there, the oldest first. */
export function findSelectedBranches(
  ids: readonly string[],
  { id }: PaperModel,
  entityManager: EntityManager,
): PaperItemModel[] {
  const selected = new Set(ids)
  const items = entityManager.getCollection('PAPER_ITEM').filterByPaperId(id).models
  return items.filter((item) => selected.has(item.id))
}

/** Those that the selection and the user's rights allow. */
export function listSelectionTools(
  ids: readonly string[],
  paper: PaperModel,
  entityManager: EntityManager,
): SelectionTool[] {
  const items = findSelectedBranches(ids, paper, entityManager)
  if (items.length === 0) return []
  const may = (right: 'update/boxShape' | 'update/deleted') =>
    items.every((item) => hasBranchRight(item, right, entityManager))
  const isMember = !entityManager.user?.isAnonUser()
  const mayCreate = isMember && paper.checkPermission('paper/paperItem/create')
  const mayLink = isMember && paper.checkPermission('paper/paperItem/update/linkedEntities')
  const tools: Record<SelectionTool, boolean> = {
    style: may('update/boxShape'),
    category: mayCreate && ids.length > 1 && !isCategorised(ids, paper, entityManager),
    connection: mayCreate && ids.length === 2 && !isConnected(ids, entityManager),
    tasks: mayLink,
    delete: may('update/deleted') && !items.some((item) => item.isMainIdea()),
  }
  return (Object.keys(tools) as SelectionTool[]).filter((tool) => tools[tool])
}

export const listCategories = ({ id }: PaperModel, entityManager: EntityManager) =>
  entityManager.getCollection('PAPER_ITEM').filterByPaperIdAndType(id, 'category').models

/** A branch is in one category at most. */
function isCategorised(
  ids: readonly string[],
  paper: PaperModel,
  entityManager: EntityManager,
): boolean {
  const selected = new Set(ids)
  return listCategories(paper, entityManager).some((category) =>
    category.getCategoryMembers().some((id) => selected.has(id)),
  )
}
