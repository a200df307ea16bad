import type { FilterState } from '../../models/tasks/taskFilterState'
import {
  buildFilterState,
  countFilters,
  emptySelection,
  type FilterSelection,
  type FilterSwitches,
  readSelection,
  toggleChoice,
} from './filterSelection'

/** What is always there. */
const nothing: FilterState = {
  keywordsOperator: 'OR',
  usersOperator: 'OR',
  tagsOperator: 'OR',
  attachments: false,
  statusNotStarted: false,
  statusInProgress: false,
  statusOnHold: false,
  loggedInUserId: 'me',
}

const day = new Date(2024, 4, 15)

const hideUrgency = { showFilterByTaskUrgency: false }

test.each<
  [string, Partial<FilterSelection>, asked: FilterState, count: number, switches?: FilterSwitches]
>([
  ['nothing', {}, {}, 0],
  ['values', { filterByProjectName: ['a', 'b'] }, { projects: ['a', 'b'] }, 1],
  [
    'all of several values',
    { filterByTaskTags: ['a'], filterByTaskTagsOptions: { mustMatchAll: true } },
    { tags: ['a'], tagsOperator: 'AND' },
    1,
  ],
  [
    'all of none',
    { filterByTaskKeywordsOptions: { mustMatchAll: true } },
    { keywordsOperator: 'AND' },
    0,
  ],
  [
    'dates',
    { filterByTaskStartDate: null, filterByTaskDueDate: day },
    { start: null, due: day },
    2,
  ],
  ['attachments', { filterByTaskHasAttachments: ['HAS_ATTACHMENTS'] }, { attachments: true }, 1],
  ['a status', { filterByTaskStatus: ['ON_HOLD'] }, { statusOnHold: true }, 1],
  ['nothing of what is hidden', { filterByTaskUrgency: ['HIGH'] }, {}, 0, hideUrgency],
])('a selection asks for %s', (_, part, asked, count, switches = {}) => {
  const selection = { ...emptySelection, ...part }
  const state = buildFilterState(selection, switches, 'me')
  expect(state).toEqual({ ...nothing, ...asked })
  expect(countFilters(state)).toBe(count)
  if (switches !== hideUrgency) expect(readSelection(state)).toEqual(selection)
})

test('a record that asks for two statuses selects the first, and an empty list counts for nothing', () => {
  expect(countFilters({ users: [] })).toBe(0)
  const { filterByTaskStatus } = readSelection({ statusOnHold: true, statusInProgress: true })
  expect(filterByTaskStatus).toEqual(['IN_PROGRESS'])
})

test('a pressed choice joins the others, takes their place, or is taken back', () => {
  expect(toggleChoice(['HIGH'], 'NORMAL')).toEqual(['HIGH', 'NORMAL'])
  expect(toggleChoice(['HIGH'], 'NORMAL', true)).toEqual(['NORMAL'])
  expect(toggleChoice(['HIGH', 'NORMAL'], 'HIGH')).toEqual(['NORMAL'])
})
