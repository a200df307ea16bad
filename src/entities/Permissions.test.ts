import { TaskModel } from '../models/tasks/TaskModel'
import { BaseModel } from './BaseModel'
import type { PermissionMap } from './Permissions'
import { Permissions } from './Permissions'

const archived: PermissionMap = {
  project: { value: 'YES' },
  'project/task/update': { value: 'NO', reason: 'PROJECT_ARCHIVED' },
}

test.each([
  ['project/task/update/groupId', archived, 'NO', 'PROJECT_ARCHIVED'],
  ['project/update/name', archived, 'YES', undefined],
  ['project/', archived, 'YES', undefined],
  ['task', archived, 'NO', 'NOT_ALLOWED'],
  ['constructor', archived, 'NO', 'NOT_ALLOWED'],
  ['project', {}, 'NO', 'NOT_ALLOWED'],
  ['project', undefined, 'NO', 'NOT_ALLOWED'],
] as const)('the nearest name that the map holds answers for %s', (name, map, value, reason) => {
  expect(Permissions.getPermissionValue(name, map)).toBe(value)
  expect(Permissions.getPermissionReason(name, map)).toBe(reason)
})

test('rights of creators and of writers of comments are theirs alone', () => {
  const item = (value: string) =>
    new BaseModel({ createdBy: 'ada', permissions: { task: { value } } } as object)
  const { hasTaskPermission, hasTaskCommentPermission } = Permissions
  const ask = (value: string, userId: string) => [
    hasTaskPermission('task/delete', item(value), null, userId),
    hasTaskCommentPermission('task/delete', item(value), null, { addedBy: 'bob' }, userId),
  ]
  expect(ask('CREATED_BY', 'ada')).toEqual([true, true])
  expect(ask('CREATED_BY', 'bob')).toEqual([false, false])
  expect(ask('ADDED_BY', 'bob')).toEqual([false, true])
  expect(ask('YES', 'eve')).toEqual([true, true])
})

test('rights of a task without a board follow from its assignees', () => {
  const user = new BaseModel({ _id: 'ada' })
  const ask = (permissionName: string, ...userIds: string[]) => {
    const task = new TaskModel({ assigned: userIds.map((userId) => ({ userId })) } as object)
    return Permissions.calculateTaskPermission({ permissionName, task, user })
  }
  expect(ask('task/update/assigned/remove', 'ada')).toEqual({ value: 'NO', reason: 'NOT_ALLOWED' })
  expect(ask('task/update/assigned/remove', 'ada', 'bob')).toEqual({ value: 'YES' })
  expect(ask('task/update/zones', 'bob')).toEqual({ value: 'NO', reason: 'NOT_ASSIGNED_TASK' })
  expect(() => ask('task/update/name')).toThrow('Unexpected permissionName')
})
