/*
 * Lists the map tool examples under their titles and hands them to `withStore` with a store of
 * their own. Three can share a page; the other five are flagged with `isAlone`.
 */
import * as examples from './mapTools/Examples'
import { store } from './mapTools/store'
import { withStore } from './page/Gallery'

export const sections = withStore(store, [
  { title: 'Toolbars', Example: examples.Toolbars },
  { title: 'Active items', Example: examples.ActiveItems },
  { title: 'Bars', Example: examples.Bars },
  { title: 'No categories', Example: examples.NoCategories, isAlone: true },
  { title: 'Password', Example: examples.Password, isAlone: true },
  { title: 'Visitor name', Example: examples.VisitorName, isAlone: true },
  { title: 'Branch name', Example: examples.BranchName, isAlone: true },
  { title: 'Guide', Example: examples.Guide, isAlone: true },
])
