import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../app/appInstance'
import type { BaseModel } from '../../entities/BaseModel'
import { EntityManager } from '../../entities/EntityManager'
import { applyPatches, type Patch } from '../../entities/patchEngine'
import type { ReactionRecord } from '../../models/attributeTypes'
import { addCollections } from '../../models/collections'
import type { TaskFeedItemModel } from '../../models/tasks/history/TaskFeedItemModel'
import { addCommentReaction, updateCommentReactions } from './commentReactions'
import { EntryReactions } from './EntryReactions'
import { Reactions } from './Reactions'

const DATE = '2026-05-01T10:00:00.000Z'
const react = (addedBy: string, emoji: string): ReactionRecord => ({
  addedBy,
  emoji,
  addedAt: DATE,
})

let store: EntityManager
let sent: { entity: BaseModel; patches: Patch[] }[]
let isSignedIn: boolean

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(DATE) })
  const service = { isAuthenticated: () => isSignedIn }
  store = new EntityManager({ service: service as never, outboundMessageManager: null as never })
  addCollections(store)
  store.user = store.getCollection('USER').build({ _id: 'me' })
  appInstance.controller = { entityManager: store } as never
  sent = []
  isSignedIn = true
  store.updateEntity = ({ entity, patches }) => {
    sent.push({ entity, patches })
    applyPatches(entity, patches)
    return undefined
  }
})

function createEntry(...reactions: ReactionRecord[]): TaskFeedItemModel {
  const entries = store.getCollection('TASK_FEED_ITEM')
  const entry = entries.build({ reactions })
  entries.add(entry)
  return entry
}

const row = (entry: TaskFeedItemModel, isAllowed = true) => (
  <Reactions
    parent={entry}
    reactions={entry.get('reactions')}
    hasUpdateReactionsPermission={isAllowed}
    keyPrepend="row"
  />
)

const listChips = () => screen.queryAllByRole('button').map((chip) => chip.props.accessibilityLabel)
const tap = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms))

test('one chip an emoji; a tap shows at once and is sent a second later', () => {
  const entry = createEntry(react('a', '👍'), react('b', '🎉'), react('b', '👍'), react('c', '👍'))
  render(row(entry))
  expect(listChips()).toEqual(['👍 3', '🎉 1'])
  tap('👍 3')
  tap('👍 4')
  wait(2000)
  expect(sent).toEqual([])
  tap('🎉 1')
  expect(listChips()).toEqual(['👍 3', '🎉 2'])
  wait(999)
  expect(sent).toEqual([])
  wait(1)
  const own = { addedBy: 'me', emoji: '🎉' }
  const matcher = { push: true, matchObject: own }
  const patch = {
    op: 'ADD',
    path: '/reactions/_p0',
    value: { ...own, addedAt: '2026-05-01T10:00:03.000Z' },
    _p0: matcher,
  }
  expect(sent).toEqual([{ entity: entry, patches: [patch] }])
  expect(listChips()).toEqual(['👍 3', '🎉 2'])
})

test('a chip counts who reacts while the own tap is waiting', () => {
  const entry = createEntry(react('a', '👍'), react('b', '👍'))
  render(row(entry))
  tap('👍 2')
  act(() => void entry.set({ reactions: [react('a', '👍'), react('b', '👍'), react('c', '👍')] }))
  expect(listChips()).toEqual(['👍 4'])
  tap('👍 4')
  expect(listChips()).toEqual(['👍 3'])
})

test('taking back the only reaction hides its chip, and counts even when the row has gone', () => {
  const entry = createEntry(react('me', '👍'))
  const { unmount } = render(row(entry))
  tap('👍 1')
  expect(listChips()).toEqual([])
  unmount()
  wait(1000)
  expect(entry.get('reactions')).toEqual([])
})

test('nothing is written once the user has signed out', () => {
  render(row(createEntry(react('a', '👍'))))
  tap('👍 1')
  isSignedIn = false
  wait(1000)
  expect(sent).toEqual([])
})

test('a tap isn’t sent when the right to react goes before that, or the entry', () => {
  const entry = createEntry(react('a', '👍'))
  const draw = (mayReact: boolean) => <EntryReactions entry={entry} mayReact={mayReact} />
  const { rerender } = render(draw(true))
  tap('👍 1')
  rerender(draw(false))
  expect(listChips()).toEqual(['👍 1'])
  wait(1000)
  rerender(draw(true))
  tap('👍 1')
  store.getCollection('TASK_FEED_ITEM').remove(entry)
  wait(1000)
  expect(sent).toEqual([])
})

test('a row that shows another entry follows it, and sends late taps to the old one', () => {
  const old = createEntry(react('a', '👍'))
  const next = createEntry(react('a', '👍'))
  const { rerender } = render(row(old))
  tap('👍 1')
  act(() => void old.set({ reactions: [react('a', '👍'), react('a', '🎉')] }))
  rerender(row(next))
  expect(listChips()).toEqual(['👍 1'])
  wait(1000)
  expect(sent.map(({ entity }) => entity)).toEqual([old])
  act(() => void next.set({ reactions: [react('a', '🚀')] }))
  expect(listChips()).toEqual(['🚀 1'])
})

test('the reactions of a comment are written as a whole, and only when they change', () => {
  const comment = { _id: 'C1', addedBy: 'a', addedAt: DATE, text: '' }
  const branches = store.getCollection('PAPER_ITEM')
  const branch = branches.build({
    type: 'node',
    paperId: 'P1',
    comments: [{ ...comment, reactions: [react('a', '👍')] }],
  })
  branches.add(branch)
  const own = { addedBy: 'me', emoji: '👍', addedAt: DATE }
  addCommentReaction(branch, 'C1', '👍', store)
  addCommentReaction(branch, 'C1', '👍', store)
  expect(sent.flatMap(({ patches }) => patches)).toEqual([
    {
      op: 'UPDATE',
      path: '/comments/_p0/reactions',
      value: [react('a', '👍'), own],
      _p0: { matchObject: { _id: 'C1' } },
    },
  ])
  updateCommentReactions(branch, 'gone', [], store)
  branches.remove(branch)
  addCommentReaction(branch, 'C1', '🎉', store)
  expect(sent).toHaveLength(1)
})
