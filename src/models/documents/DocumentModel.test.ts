import { i18n } from '../../i18n/i18n'
import { AvatarPalettes } from '../AvatarPalettes'
import { ProjectModel } from '../boards/ProjectModel'
import { PaperModel } from '../maps/PaperModel'
import { TaskClient } from '../testing/TaskClient'
import { ProjectBoardModel } from '../whiteboards/ProjectBoardModel'
import type { DocumentModel } from './DocumentModel'

const NOW = '2024-03-12T09:00:00.000Z'

const day = (number: number) => `2024-03-0${number}T00:00:00.000Z`

const member = (userId: string | null, joined: number) => ({
  _id: `member of ${userId}`,
  userId,
  permissionGroup: 'DEFAULT',
  addedBy: 'me',
  addedAt: day(joined),
})

const KINDS = [
  [ProjectModel, 'project'],
  [PaperModel, 'paper'],
  [ProjectBoardModel, 'projectBoard'],
] as const

beforeAll(() => i18n.changeLanguage('en'))

test('members come in the order in which they joined, the owner before all', () => {
  const members = [member('ann', 3), member('bob', 1), member('cy', 3), member('owner', 2)]
  const project = new ProjectModel({ ownerUserId: 'owner', members })
  expect(project.getMemberUserIds()).toEqual(['ann', 'bob', 'cy', 'owner'])
  expect(project.getSortedMemberUserIds()).toEqual(['owner', 'bob', 'ann', 'cy'])
  project.set('members', [member('ann', 3)])
  expect(project.getSortedMemberUserIds()).toEqual(['owner', 'ann'])
  expect([project.getUserPermission('ann'), project.getUserPermission('bob')]).toEqual([
    'DEFAULT',
    null,
  ])
})

test.each(KINDS)('%p: who may take members out', (Model, prefix) => {
  const me = { id: 'me' }
  const getRemovable = (value?: 'YES' | 'NO' | 'LOGGED_IN_USER', ownerUserId = 'owner') => {
    const permissions = value && { [`${prefix}/update/members/remove`]: { value } }
    const document: DocumentModel = new Model({ ownerUserId, permissions }) as never
    return ['owner', 'me', 'ann'].filter((id) => document.getMemberDeletePermission(id, me))
  }
  expect(getRemovable('YES')).toEqual(['me', 'ann'])
  expect(getRemovable('LOGGED_IN_USER')).toEqual(['me'])
  expect(getRemovable('LOGGED_IN_USER', 'me')).toEqual([])
  expect(getRemovable('NO')).toEqual([])
  expect(getRemovable()).toEqual([])
})

test('a whiteboard tells why it can’t be archived', () => {
  const whiteboard = new ProjectBoardModel()
  expect(whiteboard.getArchivePermission()).toEqual({
    userHasPermission: false,
    userHasPermissionReason: 'NOT_ALLOWED',
  })
  whiteboard.set('permissions', { 'projectBoard/update': { value: 'YES' } })
  expect(whiteboard.getArchivePermission().userHasPermission).toBe(true)
  expect(whiteboard.hasDeletePermission()).toBe(true)
})

describe('the chat of a board', () => {
  const isUnread = ({ type = 'NORMAL', joined = 2, seen = 0, newest = 4, isMember = true }) => {
    const discussions = {
      chat: { lastSeenDiscussionMessageCreatedAt: seen ? day(seen) : undefined },
    }
    const client = new TaskClient({
      USER: { me: { discussions } },
      PROJECT_BOARD: { board: { type, members: [member(isMember ? 'me' : 'ann', joined)] } },
      DISCUSSION: {
        other: { type: 'PROJECT', parentId: 'board', lastDiscussionMessageCreatedAt: day(9) },
        chat: {
          type: 'PROJECT_BOARD',
          parentId: 'board',
          lastDiscussionMessageCreatedAt: newest ? day(newest) : undefined,
        },
      },
    })
    return client.get('PROJECT_BOARD', 'board').hasUnreadDiscussion(client.entityManager)
  }

  test.each([
    ['never read', {}, true],
    ['read before the newest message', { seen: 3 }, true],
    ['read to the end', { seen: 4 }, false],
    ['older than the membership', { joined: 5 }, false],
    ['older than the membership, though read earlier still', { joined: 5, seen: 1 }, false],
    ['without messages', { newest: 0 }, false],
    ['of a template', { type: 'TEMPLATE' }, false],
    ['of others', { isMember: false }, false],
  ])('%s', (_, state, expected) => {
    expect(isUnread(state)).toBe(expected)
  })
})

test('archiving is sent; who did it and when each client notes by itself', () => {
  jest.useFakeTimers({ now: new Date(NOW) })
  const client = new TaskClient({ PAPER: { map: {} } })
  const paper = client.get('PAPER', 'map')
  const getStamps = () => {
    const { archivedBy, archivedAt, lastUpdatedBy, lastUpdatedAt } = paper.attributes
    return [archivedBy, archivedAt, lastUpdatedBy, lastUpdatedAt]
  }
  paper.updateArchived(client.entityManager, true)
  expect(client.takeSent()).toEqual([['map', ['/archived', true]]])
  expect(getStamps()).toEqual(['me', NOW, 'me', NOW])
  paper.updateArchived(client.entityManager, true)
  expect(client.takeSent()).toEqual([])
  paper.updateArchived(client.entityManager, false)
  expect(getStamps()).toEqual([null, null, 'me', NOW])
  jest.useRealTimers()
})

test('the rights of a document are never sent', () => {
  expect(new ProjectModel({ permissions: {} }).toJSON()).not.toHaveProperty('permissions')
})

test('kinds of documents and groups of members by name', () => {
  const types = ['NORMAL', 'TEMPLATE', 'TOVRA_TEMPLATE', 'TOVRA_RADIAL_TEMPLATE', 'INBOX']
  const labels = KINDS.map(([Model]) => types.map((type) => Model.GetTypeLabel(type)))
  expect(labels).toEqual([
    ['Project', 'Template', 'Template', '', ''],
    ['Mind Map', 'Template', 'Template', 'Template', ''],
    ['Whiteboard', 'Template', 'Template', '', ''],
  ])
  expect(new ProjectModel({ type: 'TOVRA_TEMPLATE' }).isTypeTemplate()).toBe(true)
  expect(new ProjectBoardModel().isTypeTemplate()).toBe(false)

  expect(ProjectModel.GetPermissionGroupLabel('ASSIGNED_TASKS', i18n.t)).toBe('Assigned Tasks')
  expect(() => ProjectBoardModel.GetPermissionGroupLabel('ASSIGNED_TASKS', i18n.t)).toThrow(
    'No permission group label defined for permissionGroup=ASSIGNED_TASKS',
  )
  expect(() => PaperModel.GetVisibilityLabel('SECRET', i18n.t)).toThrow(
    'No visibility label defined for visibility=SECRET',
  )
})

test('boards without a palette keep the one of their id', () => {
  const seeded = AvatarPalettes.getPalette(null, 'board')
  expect(new ProjectModel({ _id: 'board' }).getPalette()).toBe(seeded)
  expect(new ProjectBoardModel({ _id: 'board', thumbnailPalette: 'PALETTE_2' }).getPalette()).toBe(
    AvatarPalettes.getPalette('PALETTE_2'),
  )
})

test('the view that a task board opens in has its own names on the device', () => {
  const { convertDefaultViewLocalIdToEnum: toView, convertDefaultViewEnumToLocalId: toId } =
    ProjectModel
  expect(['column', 'gantt', 'visual', undefined].map(toView)).toEqual([
    'WORKFLOW',
    'GANTT',
    'CANVAS',
    'CANVAS',
  ])
  expect(['WORKFLOW', 'GANTT', 'CANVAS', null].map(toId)).toEqual([
    'column',
    'gantt',
    'visual',
    'visual',
  ])
  expect(new ProjectModel({ defaultView: 'GANTT' }).getDefaultView(true)).toBe('gantt')
  expect(new ProjectModel().getDefaultView(true)).toBe(null)
})

test('the tasks of the inbox never move along with each other', () => {
  const shifts = (type: 'INBOX' | 'NORMAL') =>
    new ProjectModel({ type, autoUpdateDependantTaskDates: true })
  expect(shifts('NORMAL').shouldAutoUpdateDependantTaskDates()).toBe(true)
  expect(shifts('INBOX').shouldAutoUpdateDependantTaskDates()).toBe(false)
})

test('a name for a file', () => {
  expect(new PaperModel({ name: 'Über  Plan\tB.1' }).getNameForExport()).toBe('über--plan-b.1')
})
