import { pickBranch } from './branches'
import { type Edit, patch, pickDocument, pickName } from './Edit'

/** Somebody drags a branch. */
export const moveBranch: Edit = (moment) => {
  const relative = { x: moment.chance.below(1000) - 500, y: moment.chance.below(500) }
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

export const changeMapSettings: Edit = (moment) => {
  const { store, chance } = moment
  const paper = store.getCollection('PAPER').get(pickDocument(moment, 'PAPER'))
  const what = chance.below(4)
  if (what === 0) paper?.setDarkMode(store, chance.happens(0.5))
  else if (what === 1) paper?.setVotingEnabled(store, chance.happens(0.5))
  else if (what === 2) paper?.setLayoutType(store, chance.pick(['FULL', 'PARTIAL', 'NONE']))
  else paper?.updateProperty(store, 'name', pickName(moment))
}
