import {
  add,
  type Edit,
  type Moment,
  patch,
  pickDocument,
  pickEntity,
  pickName,
  remove,
} from './Edit'

function pickItem(moment: Moment) {
  const projectBoardId = pickDocument(moment, 'PROJECT_BOARD')
  return projectBoardId ? pickEntity(moment, 'PROJECT_BOARD_ITEM', { projectBoardId }) : undefined
}

const pickPosition = ({ chance }: Moment) => ({ x: chance.below(2000), y: chance.below(2000) })

export const createItem: Edit = (moment) => {
  const projectBoardId = pickDocument(moment, 'PROJECT_BOARD')
  if (!projectBoardId) return
  const note = { type: 'note', parentId: null, position: pickPosition(moment), reactions: [] }
  add(moment, 'PROJECT_BOARD_ITEM', { ...note, projectBoardId }, projectBoardId)
}

export const changeItem: Edit = (moment) =>
  patch(moment, pickItem(moment), (patches) => {
    if (moment.chance.happens(0.5)) patches.update('position', pickPosition(moment))
    else patches.update('name', pickName(moment))
  })

export const removeItem: Edit = (moment) => remove(moment, pickItem(moment))
