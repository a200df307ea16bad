/*
 * Puts the member cards, the tag field and the member dialogs into sections on one shared store.
 * Those marked isAlone are the ones whose dialog opens as soon as it is mounted.
 */
import { AssigneeCards, FreeTags, MemberCards } from './members/Cards'
import { AddToBoard, AddToMap, AddToWhiteboard, Assign, NobodyToAssign } from './members/Dialogs'
import { store } from './members/store'
import { withStore } from './page/Gallery'

export const sections = withStore(store, [
  { title: 'Assignees', Example: AssigneeCards },
  { title: 'Members of boards and maps', Example: MemberCards },
  { title: 'Free tags', Example: FreeTags },
  { title: 'Add to a board', Example: AddToBoard, isAlone: true },
  { title: 'Add to a map', Example: AddToMap, isAlone: true },
  { title: 'Add to a whiteboard', Example: AddToWhiteboard, isAlone: true },
  { title: 'Assign', Example: Assign, isAlone: true },
  { title: 'Nobody to assign', Example: NobodyToAssign, isAlone: true },
])
