/*
 * Holds the data behind the map tool examples: one user, two maps and their items. The store also
 * gets a service and a message queue that work without a server: api answers after half a second,
 * and queued messages are dropped. getMap and getItem hand the models to the examples.
 */
import type { Done } from '../../../src/api/types'
import type { PaperItemModel } from '../../../src/models/maps/PaperItemModel'
import type { PaperModel } from '../../../src/models/maps/PaperModel'
import { categoryStyles } from '../../../src/screens/mindmap/branch/category/categoryStyles'
import { createStore } from '../page/createStore'

const permissions = { paper: { value: 'YES' } }
const members = [{ _id: 'm1', userId: 'me', permissionGroup: 'ADMIN' }]

const CATEGORIES = ['Wood', 'Machines', 'Harbour Street', 'Opening party', '木材', 'Lettering']

/**
 * Takes every fifth style, so index 2 uses style 10; past the end of the list the colours stay
 * undefined. The edge style repeats by threes: index 4 gives 4 % 3 = 1, which is dotted. The
 * returned pair becomes key and value in Object.fromEntries.
 */
const category = (text: string, index: number) => {
  const { start, end, stroke } = categoryStyles[index * 5] ?? {}
  const look = { fillStartColour: start, fillEndColour: end, strokeColour: stroke }
  const edgeStyle = ['solid', 'dotted', null][index % 3]
  return [`c${index}`, { type: 'category', paperId: 'map', text, edgeStyle, ...look }] as const
}

/**
 * The attributes come last and win: line passes boxShape none, which replaces rounded.
 */
const branch = (paperId: string, attributes: object = {}) => ({
  type: 'node',
  paperId,
  text: 'Oak from the sawmill',
  boxShape: 'rounded',
  strokeColour: '#69AAFF',
  ...attributes,
})

/** The service takes the password "oak" and every name; others it refuses after a moment. */
const answer = (isRight: boolean, done: Done) =>
  setTimeout(
    () =>
      done(
        isRight
          ? { status: 204, body: null }
          : { status: 403, body: { error: { code: 'AUTHENTICATION_FAILED' } } },
      ),
    500,
  )

const api = {
  authenticatePublicBoard: (_type: string, _id: string, password: string, done: Done) =>
    answer(password === 'oak', done),
  updateUserName: (_name: string, done: Done) => answer(true, done),
}

const ignore = () => {}

export const store = Object.assign(
  createStore({
    USER: { me: { fullname: 'Public User' } },
    PAPER: {
      map: { name: 'Shop', themeId: 'box', voting: true, permissions, members },
      organic: { name: 'Garden', themeId: 'organic', permissions },
    },
    PAPER_ITEM: {
      idea: { type: 'mainidea', paperId: 'map', text: 'Shop' },
      a: branch('map'),
      b: branch('map', { strokeColour: '#F24E54' }),
      line: branch('organic', { boxShape: 'none', strokeColour: '#7BDA42' }),
      ...Object.fromEntries(CATEGORIES.map(category)),
    },
  }),
  {
    service: { api: () => api, getClientId: () => 'gallery' },
    outboundMessageManager: { queueMessage: ignore, queueMessages: ignore },
  },
) as unknown as ReturnType<typeof createStore>

/**
 * The cast holds because both permitted ids are in the store above; a new id has to be added in
 * both places.
 */
export const getMap = (id: 'map' | 'organic') => store.getCollection('PAPER').get(id) as PaperModel

export const getItem = (id: 'idea' | 'a' | 'b' | 'line') =>
  store.getCollection('PAPER_ITEM').get(id) as PaperItemModel
