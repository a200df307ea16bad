/*
 * Lists the whiteboard examples, nearly all of them the same wall with another item selected or
 * another panel open. They share one store, so an edit made in one example is there in the next
 * until the page reloads.
 */
import { type Section, withStore } from './page/Gallery'
import { store } from './whiteboard/store'
import { Wall } from './whiteboard/Wall'

/**
 * The keys become the titles and their order the order in the gallery. Each selectedId has to name
 * an item of the store.
 */
const examples: Record<string, Section['Example']> = {
  Wall,
  'Read only': () => <Wall boardId="read" />,
  Buttons: () => <Wall selectedId="note" />,
  'Buttons of a locked item': () => <Wall selectedId="locked" />,
  'Style of a note': () => <Wall selectedId="note" panel="STYLE" />,
  'Style of a section': () => <Wall selectedId="section" panel="STYLE" />,
  'Style of a list': () => <Wall selectedId="list" panel="STYLE" />,
  Note: () => <Wall selectedId="note" panel="EDIT" />,
  List: () => <Wall selectedId="list" panel="EDIT" />,
  Text: () => <Wall selectedId="text" panel="EDIT" />,
  Section: () => <Wall selectedId="section" panel="EDIT" />,
  Notes: () => <Wall selectedId="notes" panel="EDIT" />,
  Pictures: () => <Wall selectedId="pictures" panel="EDIT" />,
  Files: () => <Wall selectedId="files" panel="EDIT" />,
  Drawing: () => <Wall selectedId="shape" panel="EDIT" />,
}

export const sections = withStore(
  store,
  Object.entries(examples).map(([title, Example]) => ({ title, Example, isAlone: true })),
)
