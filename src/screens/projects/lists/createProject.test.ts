import { TaskClient } from '../../../models/testing/TaskClient'
import {
  addPeople,
  NOBODY,
  setPermissionGroup,
  toInvites,
  withoutPerson,
} from '../../../ui/documents/newDocument/newPeople'
import { createProject } from './createProject'

const permissions = { project: { permissionValue: 'YES' } }

const open = (seenInfoMessages: string[] = []) =>
  new TaskClient({
    USER: {
      me: { seenInfoMessages, defaultPermissions: { normalProject: permissions } },
      ann: {},
      zoe: {},
    },
    PROJECT: { plan: { name: 'Launch', type: 'TEMPLATE' } },
  })

test('people keep the group that they were given; who comes back begins anew', () => {
  const { entityManager } = open()
  let people = addPeople(NOBODY, ['ann'], ['eve@x.io'])
  people = setPermissionGroup(people, 'ann', 'ADMIN')
  people = setPermissionGroup(people, 'eve@x.io', 'READ_ONLY')
  people = addPeople(people, ['zoe', 'gone'], [])
  const read = () =>
    toInvites(people, entityManager).map(({ userId, email, fullname, permissionGroup }) => [
      userId ?? `${email} ${fullname}`,
      permissionGroup,
    ])
  const rest = [
    ['zoe', 'DEFAULT'],
    ['eve@x.io eve', 'READ_ONLY'],
  ]
  expect(read()).toEqual([rest[0], ['ann', 'ADMIN'], rest[1]])
  people = addPeople(withoutPerson(people, 'ann'), ['ann'], [])
  expect(read()).toEqual([['ann', 'DEFAULT'], ...rest])
})

test('a new board is sent before its members and its template, and waits for both', () => {
  const client = open(['GUIDE_STEP_CREATE_TASK_BOARD', 'GUIDE_STEP_TASK_BOARD_INVITE'])
  const members = toInvites(addPeople(NOBODY, ['ann'], []), client.entityManager)
  const source = { id: 'plan', name: 'Launch' }
  const given = { name: 'Mill', type: 'NORMAL', includeCompletedTasks: false } as const
  const project = createProject({ ...given, members, source }, client.entityManager)

  expect(project.attributes).toMatchObject({
    name: 'Mill',
    ownerUserId: 'me',
    members: [{ userId: 'me', permissionGroup: 'ADMIN', addedBy: 'me' }],
    defaultView: 'WORKFLOW',
    allowWorkflowSubCategories: false,
    lastUpdatedBy: 'me',
    permissions,
  })
  const seen = (value: string) => ({ type: 'USER', id: 'me', patches: [{ value }] })
  expect(client.messages).toMatchObject([
    { type: 'CREATE_ENTITY', data: { type: 'PROJECT', attributes: { _id: project.id } } },
    { type: 'UPDATE_ENTITY', data: seen('ANDROID_ONBOARDING_CREATE_PROJECT') },
    { type: 'ADD_PROJECT_MEMBERS', data: { projectId: project.id, members } },
    { type: 'UPDATE_ENTITY', data: seen('ANDROID_ONBOARDING_PROJECT_INVITE') },
    {
      type: 'IMPORT_TEMPLATE_INTO_PROJECT',
      data: {
        templateProjectId: 'plan',
        destinationProjectId: project.id,
        includeCompletedTasks: false,
      },
    },
  ])
  expect(client.messages[0]?.data).not.toHaveProperty('attributes.permissions')

  expect(project).toMatchObject({ loaded: true, membersLoading: true, importLoading: true })
  const ended: string[] = []
  for (const event of ['members:loaded', 'import:loaded']) {
    project.on(event, () => ended.push(event))
  }
  for (const answer of client.outbound.messageProcessedCallbacks.values()) answer?.(200)
  expect(ended).toEqual(['members:loaded', 'import:loaded'])
  expect(project).toMatchObject({ membersLoading: false, importLoading: false })
})

test('a template without a source sends itself alone', () => {
  const client = open(['ANDROID_ONBOARDING_CREATE_PROJECT', 'GUIDE_STEP_CREATE_TASK_BOARD'])
  const given = { name: 'Plan', type: 'TEMPLATE', includeCompletedTasks: false } as const
  createProject({ ...given, members: [] }, client.entityManager)
  expect(client.messages.map(({ type }) => type)).toEqual(['CREATE_ENTITY'])
})
