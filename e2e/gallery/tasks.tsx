/*
 * Lists the gallery's examples of task rows, from plain ones to dragged ones, all bound to one
 * store of sample tasks.
 */
import { withStore } from './page/Gallery'
import * as rows from './tasks/Rows'
import { store } from './tasks/store'

/**
 * The rows look up their tasks in this same store, so both have to change together.
 */
export const sections = withStore(store, [
  { title: 'Open tasks', Example: rows.Plain },
  { title: 'Completed and archived', Example: rows.Done },
  { title: 'All that a row can show', Example: rows.Full },
  { title: 'Cover image', Example: rows.Covers },
  { title: 'Planned', Example: rows.Planned },
  { title: 'Long names', Example: rows.LongNames },
  { title: 'Found', Example: rows.Found },
  { title: 'Selectable', Example: rows.Selectable },
  { title: 'Not to be dragged', Example: rows.Locked },
  { title: 'With who assigned them', Example: rows.Assigned },
  { title: 'Dragged', Example: rows.Dragged },
])
