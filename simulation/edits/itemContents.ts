import { type Edit, patch, pickDocument, pickName } from './Edit'
import { pickItem } from './whiteboards'

/** Adds an entry to a list, renames or deletes one. */
export const workOnList: Edit = (moment) => {
  const { client, store, chance } = moment
  const { createItem, createListRow, readRows, saveRows } = client.app
  const projectBoardId = pickDocument(moment, 'PROJECT_BOARD')
  if (!projectBoardId) return
  const list = pickItem(moment, { type: 'list' })
  if (!list) {
    const middle = { x: chance.below(4000), y: chance.below(4000) }
    createItem('list', { projectBoardId, middle }, store)
    return
  }
  const before = readRows(list, store)
  const rows = [...before]
  const [first] = before
  if (rows.length > 1 && chance.happens(0.3)) rows.splice(chance.below(rows.length), 1)
  else if (first && chance.happens(0.3)) rows[0] = { ...first, name: pickName(moment) }
  else rows.push(createListRow(pickName(moment)))
  saveRows(list, before, rows, { entityManager: store, t: String })
}

/** What people say about an item, and how it stands among the others. */
export const discussItem: Edit = (moment) => {
  const { client, store, userId: addedBy, chance } = moment
  const item = pickItem(moment)
  const what = chance.below(4)
  if (!item) return
  if (what === 0) item.toggleReaction(store)
  else if (what === 1) item.updateProperty(store, 'locked', !item.isLocked())
  else if (what === 2) item.updateProperty(store, 'layer', chance.below(5))
  else {
    const addedAt = client.app.ServerTime.timestamp()
    const comment = { _id: client.newId(), addedBy, addedAt, text: pickName(moment), reactions: [] }
    patch(moment, item, (patches) => patches.add('comments', comment))
  }
}
