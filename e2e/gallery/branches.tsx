/*
 * Lists the examples of branch rows, in trees, categories, the idea bank and search, all over one
 * store that holds the texts and their creators.
 */
import * as rows from './branches/Rows'
import { store } from './branches/store'
import { withStore } from './page/Gallery'

export const sections = withStore(store, [
  { title: 'Both sides of a tree', Example: rows.Tree },
  { title: 'Without a trunk', Example: rows.Roots },
  { title: 'Dragged', Example: rows.Dragged },
  { title: 'Members of a category', Example: rows.Members },
  { title: 'Candidates for a category', Example: rows.Candidates },
  { title: 'Selectable in a tree', Example: rows.SelectableTree },
  { title: 'Ideas', Example: rows.Ideas },
  { title: 'Selectable ideas', Example: rows.SelectableIdeas },
  { title: 'Found', Example: rows.Found },
])
