/*
 * Lists the board examples, all over one store. The map at the end marks every section as isAlone,
 * so that a new entry needs only its title and example.
 */
import * as examples from './board/Examples'
import { store } from './board/store'
import { withStore } from './page/Gallery'

export const sections = withStore(
  store,
  [
    { title: 'Zones', Example: examples.Zones },
    { title: 'Urgencies', Example: examples.Urgencies },
    { title: 'Categories', Example: examples.Categories },
    { title: 'One column', Example: examples.OneColumn },
    { title: 'No tasks', Example: examples.NoTasks },
    { title: 'Few', Example: examples.Few },
    { title: 'Many', Example: examples.Many },
    { title: 'Shared', Example: examples.Shared },
  ].map((section) => ({ ...section, isAlone: true })),
)
