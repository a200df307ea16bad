import type { DocumentView } from '../../../ui/documents/lists/documentViews'
import { changeView, type MapChoice } from './mapLists'

test.each<[MapChoice['sortBy'], DocumentView, MapChoice['sortBy'], MapChoice['sortDirection']]>([
  ['updated', 'ARCHIVED', 'updated', 'desc'],
  ['opened', 'ARCHIVED', 'alphabetical', 'asc'],
  ['updated', 'TEMPLATES', 'alphabetical', 'asc'],
  ['created', 'ACTIVE', 'created', 'desc'],
])('sorted by "%s", the view %s is sorted by "%s"', (before, view, sortBy, sortDirection) => {
  const choice: MapChoice = { view: 'ACTIVE', sortBy: before, sortDirection: 'desc' }
  expect(changeView(choice, view)).toEqual({ view, sortBy, sortDirection })
})
