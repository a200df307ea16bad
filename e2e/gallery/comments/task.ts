/*
 * Builds the store that the composers share: ten people, an open and an archived project of which
 * all of them are members, and one task in each. Updates are applied to the entity in place, so an
 * example sees its own changes without a server.
 */
import { applyPatches } from '../../../src/entities/patchEngine'
import { createStore } from '../page/createStore'

/**
 * The keys become user ids. Two people share a full name, so only the id tells them apart.
 */
const PEOPLE = {
  me: 'Mia Berg',
  ann: 'Ann Lee',
  ann2: 'Ann Lee',
  anna: 'Anna',
  rene: 'René Dupont',
  long: 'Maximiliana Andrés Fernández de la Vega y Santa Cruz de Tenerife',
  yamada: '山田太郎',
  kim: '김민준',
  zhang: '张伟',
  odd: '<b>Bo</b> & "Co" [QA]',
}

const ids = Object.keys(PEOPLE)
const members = ids.map((userId) => ({ _id: `m-${userId}`, userId, permissionGroup: 'DEFAULT' }))
const right = (value: string) => ({ 'project/task': { value } })

export const store = createStore({
  USER: Object.fromEntries(Object.entries(PEOPLE).map(([id, fullname]) => [id, { fullname }])),
  PROJECT: {
    board: { name: 'Website relaunch', members, permissions: right('YES') },
    closed: {
      name: 'Moving house',
      members,
      archived: true,
      permissions: { 'project/task': { value: 'NO', reason: 'PROJECT_ARCHIVED' } },
    },
  },
  TASK: {
    pages: { name: 'Write the new pages', projectId: 'board' },
    boxes: { name: 'Pack the boxes', projectId: 'closed' },
  },
})

Object.assign(store, { service: { isAuthenticated: () => true } })
// Replaces the store's own method, and returns undefined, so callers get no promise to wait for.
store.updateEntity = ({ entity, patches }) => {
  applyPatches(entity, patches)
  return undefined
}
