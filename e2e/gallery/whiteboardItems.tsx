/*
 * Pairs each title of the whiteboard items page with the component that shows it, and binds the
 * list to the store these examples draw from. The canvas example changes that same store object
 * when its button is pressed.
 */
import { withStore } from './page/Gallery'
import {
  Alone,
  Collections,
  Empty,
  Fresh,
  HeldOver,
  InSection,
  Long,
  Marked,
  Outlines,
} from './whiteboardItems/examples'
import { OnCanvas } from './whiteboardItems/OnCanvas'
import { store } from './whiteboardItems/store'

export const sections = withStore(store, [
  { title: 'Every kind', Example: Alone },
  { title: 'Outlines of notes', Example: Outlines },
  { title: 'Collections', Example: Collections },
  { title: 'In a section', Example: InSection },
  { title: 'Marked and selected', Example: Marked },
  { title: 'Something is held over them', Example: HeldOver },
  { title: 'Just made', Example: Fresh },
  { title: 'Long texts', Example: Long },
  { title: 'Empty, or on its way', Example: Empty },
  { title: 'On a canvas', Example: OnCanvas, isAlone: true },
])
