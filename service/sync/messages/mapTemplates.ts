import { mayCreate } from '../../access/rights'
import type { Context } from '../../context'
import { copyBranch, mapIds } from '../../entities/copies'
import type { BranchRecord } from '../../entities/records'
import { denied } from '../../http/answers'
import { indexes } from '../../store/indexes'
import type { Author } from '../publish'
import { publishContent } from '../publishEntity'
import { findReadable, readText } from '../read'
import { checkImport, checkLength, isHeld } from './checkImport'

const isCentre = ({ type }: BranchRecord) => type === 'mainidea'

const isOther = (branch: BranchRecord) => !isCentre(branch)

/** Fills a map with the branches of a template; its members then fetch them in one piece. */
export function importIntoPaper(
  context: Context,
  data: Record<string, unknown>,
  { userId }: Author,
): void {
  const { store } = context
  const template = findReadable(context, 'PAPER', readText(data, 'templatePaperId'), userId)
  const paper = findReadable(context, 'PAPER', readText(data, 'destinationPaperId'), userId)
  if (!mayCreate(store, 'PAPER_ITEM', { ...paper, paperId: paper._id }, userId)) throw denied()
  checkImport(store, 'PAPER', template, paper, userId)
  const present = store.find(indexes.branchesOfPaper, paper._id)
  const held = present.filter(isHeld)
  const centre = held.find(isCentre)
  const all = store.find(indexes.branchesOfPaper, template._id).filter(isHeld)
  // A second central idea would hide the map: what hangs on it comes to the one that is there.
  const branches = centre ? all.filter(isOther) : all
  checkLength(present.filter(isOther), held.filter(isOther), branches)
  const copies = branches.map((branch) => copyBranch(context, branch, userId))
  const copied = mapIds(branches, copies)
  const centreId = all.find(isCentre)?._id
  const toCopy = (id: string | null | undefined) =>
    centre && id === centreId ? centre._id : copied(id)
  for (const copy of copies) {
    const branch = {
      ...copy,
      paperId: paper._id,
      parentId: toCopy(copy.parentId),
      ...(copy.sourceId && { sourceId: toCopy(copy.sourceId) }),
      ...(copy.targetId && { targetId: toCopy(copy.targetId) }),
      categoryMembers: copy.categoryMembers.flatMap((id) => toCopy(id) ?? []),
    }
    store.put('PAPER_ITEM', branch)
  }
  publishContent(context, 'PAPER', paper._id)
}
