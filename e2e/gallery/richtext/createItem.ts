/*
 * Makes data for the rich text examples: store items and draft blocks.
 */
import type { ProjectBoardItemModel } from '../../../src/models/whiteboards/ProjectBoardItemModel'
import { createStore } from '../page/createStore'

/** An item of a whiteboard with a text. */
export function createItem(attributes: object): ProjectBoardItemModel {
  // Each call has its own store, so items that share the id `note` stay apart. The attributes come
  // last and can override the defaults.
  const store = createStore({
    PROJECT_BOARD_ITEM: { note: { type: 'NOTE', projectBoardId: 'board', ...attributes } },
  })
  return store.getCollection('PROJECT_BOARD_ITEM').get('note') as ProjectBoardItemModel
}

type Range = [offset: number, length: number, style: string]

/**
 * Without ranges the list is empty, not missing.
 */
export const block = (text: string, ...ranges: Range[]) => ({
  text,
  inlineStyleRanges: ranges.map(([offset, length, style]) => ({ offset, length, style })),
})
