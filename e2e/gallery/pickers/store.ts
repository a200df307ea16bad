/*
 * Builds one store with fixed records and exports it, so whoever imports it shares the same
 * records and sees the same changes. After creation it gets a count of notifications and an API
 * that answers photo searches locally.
 */
import type { Api } from '../../../src/api/Api'
import { createStore } from '../page/createStore'
import { findPhotos } from './findPhotos'

/**
 * Returns a key and a record, as `Object.fromEntries` needs them. The name doubles as the id, so
 * `parentId` refers to names, and a second group of the same name would replace the first. Here
 * Arrows lies in Icons, and Icons in Design.
 */
const group = (name: string, style: string, place: object) => [
  name,
  { name, style: `STYLE_${style}`, projectId: 'board', ...place },
]

/** What the widgets find when somebody is signed in, without a server. */
export const store = createStore({
  USER: { me: { fullname: 'Mia Berg', discussions: { chat: {} } } },
  PROJECT: {
    board: { name: 'Website relaunch' },
    festival: { name: 'Summer festival 2027 with everybody from the northern offices' },
    garden: { name: 'Garden' },
    linked: { name: 'Ideas for summer', parentBoardId: 'map' },
    old: { name: 'Moving house', archived: true, archivedAt: '2026-01-05T10:00:00.000Z' },
  },
  GROUP: Object.fromEntries([
    group('Design', '3', { listPosition: 2 }),
    group('Research', '9', { listPosition: 1 }),
    group('Interviews with people who have never used it', '9', { parentId: 'Research' }),
    group('analytics', '9', { parentId: 'Research' }),
    group('Icons', '7', { parentId: 'Design' }),
    group('Arrows', '5', { parentId: 'Icons' }),
  ]),
  PAPER: {
    map: { name: 'Ideas for summer', permissions: { paper: { value: 'YES' } } },
    locked: { name: 'Rules of the house', permissions: { paper: { value: 'NO' } } },
  },
  PAPER_ITEM: {
    idea: { type: 'mainidea', paperId: 'map', text: 'Ideas for summer' },
    food: { type: 'node', paperId: 'map', parentId: 'idea', text: 'Food for a hundred people' },
  },
  DISCUSSION: {
    chat: { type: 'ONE_TO_ONE', lastDiscussionMessageCreatedAt: '2026-05-01T10:00:00.000Z' },
  },
  DISCUSSION_MESSAGE: {
    hello: {
      discussionId: 'chat',
      type: 'USER',
      createdBy: 'ann',
      createdAt: '2026-05-01T10:00:00.000Z',
    },
  },
})

store.getCollection('NOTIFICATION').setUndismissedCount(12)
// The object has just these two methods, and the cast through `unknown` keeps the type checker
// from asking for the rest. A widget that calls another method needs it added here.
store.getAPI = () => ({ unsplashSearch: findPhotos, unsplashDownload: () => {} }) as unknown as Api
