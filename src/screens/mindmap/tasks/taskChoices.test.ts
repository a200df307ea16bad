import type { PaperModel } from '../../../models/maps/PaperModel'
import { TaskClient } from '../../../models/testing/TaskClient'
import { listTaskChoices, settleChoices, startChoices, type TaskChoices } from './taskChoices'

const members = (...userIds: string[]) => userIds.map((userId) => ({ _id: userId, userId }))

const open = () => {
  const client = new TaskClient({
    USER: {
      me: { fullname: 'Zoe' },
      ann: { fullname: 'ann' },
      bo: { fullname: 'Bo' },
      cy: { fullname: 'Cy' },
    },
    PAPER: { map: { ownerUserId: 'me', members: members('me', 'bo', 'ann') } },
    PROJECT: {
      shop: { name: 'Shop', ownerUserId: 'me', members: members('me', 'ann') },
      old: { name: 'Old', ownerUserId: 'me', members: members('me'), archived: true },
    },
    GROUP: {
      late: { projectId: 'shop', listPosition: 2 },
      early: { projectId: 'shop', listPosition: 1 },
      gone: { projectId: 'shop', listPosition: 0, archived: true },
      other: { projectId: 'old' },
    },
  })
  const paper: PaperModel = client.get('PAPER', 'map')
  return { client, paper }
}

test.each<[string, Partial<TaskChoices>, Partial<TaskChoices>]>([
  ['the user plans a task of their own', { assignmentUserId: 'me', zone: 'NOW' }, {}],
  ['nobody plans for others', { assignmentUserId: 'bo', zone: 'NOW' }, { zone: null }],
  ['a task of nobody is in no planner', { zone: 'NEXT' }, { zone: null }],
  ['a board has its categories', { projectId: 'shop', groupId: 'late' }, {}],
  ['but no archived ones', { projectId: 'shop', groupId: 'gone' }, { groupId: null }],
  [
    'an archived board goes with its category',
    { projectId: 'old', groupId: 'other' },
    { projectId: null, groupId: null },
  ],
  ['there is no category without a board', { groupId: 'late' }, { groupId: null }],
  [
    'who is not on the board gets no task there',
    { projectId: 'shop', assignmentUserId: 'bo' },
    { assignmentUserId: null },
  ],
])('%s', (_name, chosen, changed) => {
  const { client, paper } = open()
  const choices = { ...startChoices(null), ...chosen }
  expect(settleChoices(choices, paper, client.entityManager)).toEqual({ ...choices, ...changed })
})

test('people, boards and categories are offered in order', () => {
  const { client, paper } = open()
  const list = (projectId: string | null) => {
    const { users, projects, groups } = listTaskChoices({ projectId }, paper, client.entityManager)
    return [users, projects, groups].map((each) => each.map(({ id }) => id).join(' '))
  }
  expect(list(null)).toEqual(['ann bo me', 'shop', ''])
  expect(list('shop')).toEqual(['ann me', 'shop', 'early late'])
})
