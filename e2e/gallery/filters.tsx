/*
 * Pairs each filter example with its title and hands the list to `withStore`, together with the
 * store that holds the sample people and projects.
 */
import * as panels from './filters/Panels'
import { store } from './filters/store'
import { withStore } from './page/Gallery'

export const sections = withStore(store, [
  { title: 'Button', Example: panels.Buttons },
  { title: 'Whose tasks', Example: panels.People },
  { title: 'Empty panel', Example: panels.Empty, isAlone: true },
  { title: 'Full panel', Example: panels.Full, isAlone: true },
  { title: 'Long names', Example: panels.Long, isAlone: true },
])
