import { i18n } from '../../i18n/i18n'
import { TaskClient } from '../../models/testing/TaskClient'
import { keepPlaces, type ListedChats, listChats, type OverviewOptions } from './overviewList'

const at = (hour: number) => `2024-05-01T${hour}:00:00.000Z`
const members = (...ids: string[]) =>
  ['me', ...ids].map((userId) => ({ userId, addedBy: 'me', addedAt: at(10) }))
const direct = (id: string) => ({ type: 'ONE_TO_ONE', members: members(id) })
const group = (name: string | null, ...ids: string[]) => ({
  type: 'MULTI_USER',
  name,
  members: members(...ids),
})

const client = new TaskClient({
  USER: {
    me: { fullname: 'Mia' },
    ann: { fullname: 'anna', email: 'ann@x.io' },
    emil: { fullname: 'Émile', email: 'emil@x.io' },
    pest: { fullname: 'Pest' },
  },
  PROJECT: { board: { name: 'Garden' } },
  DISCUSSION: {
    emil: direct('emil'),
    ann: direct('ann'),
    gone: direct('gone'),
    zed: group('Zed', 'emil'),
    both: group(null, 'ann', 'emil'),
    board: { type: 'PROJECT', parentId: 'board' },
    closed: group('Closed'),
    reopened: group('Reopened'),
    notMine: group('Not mine'),
    notes: { type: 'ONE_TO_ONE', members: members() },
    pest: direct('pest'),
  },
})

client.entityManager.user?.set({
  contacts: [
    { userId: 'ann', status: 'CURRENT', lastInteractedAt: at(12) },
    { userId: 'emil', status: 'CURRENT' },
    { userId: 'pest', status: 'INVITE_RECEIVED', blockedBy: 'me' },
  ],
  discussions: {
    emil: {},
    ann: {},
    gone: {},
    zed: { favourite: true },
    both: { lastInteractedAt: at(13) },
    board: { lastInteractedAt: at(11) },
    closed: { closedAt: at(14), lastInteractedAt: at(13) },
    reopened: { closedAt: at(14), lastInteractedAt: at(15) },
    notes: {},
    pest: {},
  },
})

const find = (options: Partial<OverviewOptions> = {}) =>
  listChats({
    entityManager: client.entityManager,
    t: i18n.t,
    searchText: '',
    sortBy: 'recent',
    ...options,
  })

const write = (sections: ListedChats) =>
  sections.map(({ id, data }) => `${id}: ${data.map((chat) => chat.id).join(' ')}`)

const list = (options?: Partial<OverviewOptions>) => write(find(options))

test('open chats stand in the order that was chosen, favourites before all others', () => {
  expect(list()).toEqual(['favourites: zed', 'all-discussions: reopened both ann board emil'])
  expect(list({ sortBy: 'alphabetical' })).toEqual([
    'favourites: zed',
    'all-discussions: ann both board reopened emil',
  ])
})

test.each([
  [' GARD ', ['all-discussions: board']],
  ['anna', ['all-discussions: both ann']],
  ['emil@', ['favourites: zed', 'all-discussions: both emil']],
  ['mia', []],
  // What isn't open, and whom the user has blocked.
  ['closed', ['all-discussions: closed']],
  ['pest', ['all-discussions: pest']],
  ['not mine', []],
])('a search for "%s"', (searchText, chats) => {
  expect(list({ searchText })).toEqual(chats)
})

test('chats that keep their places only make room for new ones', () => {
  const shown = find()
  expect(keepPlaces(shown, find({ sortBy: 'alphabetical' }))).toBe(shown)
  const few = find({ searchText: 'emil' })
  expect(write(keepPlaces(shown, few))).toEqual(['favourites: zed', 'all-discussions: both emil'])
  expect(write(keepPlaces(few, shown))).toEqual([
    'favourites: zed',
    'all-discussions: reopened ann board both emil',
  ])
})
