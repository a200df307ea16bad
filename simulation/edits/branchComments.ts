import type { BaseModel } from '../../src/entities/BaseModel'
import { pickBranch } from './branches'
import { type Edit, type Moment, patch, pickDocument, pickName, trace } from './Edit'

type Comment = { _id: string; addedBy: string; reactions?: { addedBy: string }[] }

const getComments = (branch: BaseModel) => (branch.get('comments') ?? []) as Comment[]

function pickDiscussed(moment: Moment): BaseModel | undefined {
  const paperId = pickDocument(moment, 'PAPER')
  const branches: BaseModel[] = paperId
    ? moment.store.getCollection('PAPER_ITEM').where({ paperId, deleted: false })
    : []
  const discussed = branches.filter((branch) => getComments(branch).length > 0)
  return discussed.length > 0 ? moment.chance.pick(discussed) : undefined
}

export const commentOnBranch: Edit = (moment) => {
  const { client, userId: addedBy } = moment
  const branch = pickBranch(moment)
  if (!branch) return
  const id = client.newId()
  const addedAt = client.app.ServerTime.timestamp()
  const comment = { _id: id, addedBy, addedAt, text: pickName(moment), reactions: [] }
  patch(moment, branch, (patches) => patches.add('comments', comment))
  trace(moment, { id, ownerId: branch.id }, branch.get('paperId'))
}

/** People write anew or take back what is theirs, and react to anybody's. */
export const changeBranchComment: Edit = (moment) => {
  const { client, chance, userId: addedBy, history } = moment
  const branch = pickDiscussed(moment)
  if (!branch) return
  const { _id, reactions = [], ...comment } = chance.pick(getComments(branch))
  patch(moment, branch, (patches) => {
    if (comment.addedBy !== addedBy || chance.happens(0.4)) {
      const others = reactions.filter((reaction) => reaction.addedBy !== addedBy)
      const own = { addedBy, addedAt: client.app.ServerTime.timestamp(), emoji: '\u{1F44D}' }
      const added = others.length === reactions.length ? [own] : []
      patches.updateByObject('comments', { _id }, 'reactions', [...others, ...added])
    } else if (chance.happens(0.6)) {
      patches.updateByObject('comments', { _id }, 'text', pickName(moment))
    } else {
      history.removedIds.add(_id)
      patches.removeByObject('comments', { _id })
    }
  })
}
