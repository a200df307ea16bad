import { pickBranch } from './branches'
import { type Edit, patch } from './Edit'

/** Somebody drags a branch. */
export const moveBranch: Edit = (moment) => {
  const relative = { x: moment.chance.below(500), y: moment.chance.below(500) }
  patch(moment, pickBranch(moment), (patches) => patches.update('relative', relative))
}

/** Somebody has a map laid out anew, which moves all its branches. */
export const layOutMap: Edit = (moment) => {
  const { store, chance } = moment
  const paperId = pickBranch(moment)?.get('paperId') as string | undefined
  if (!paperId) return
  const branches = store.getCollection('PAPER_ITEM').where({ paperId, deleted: false })
  const paperItems = branches.map((branch) => {
    const relative = { x: chance.below(500), y: chance.below(500) }
    branch.set({ relative }, { silent: true })
    return { paperItemId: branch.id, relative, controlPoints: null }
  })
  const messageType = chance.pick(['SYNC_POSITIONS', 'UPDATE_LAYOUT'] as const)
  store.queueCustomMessage({ messageType, data: { paperId, paperItems } })
}
