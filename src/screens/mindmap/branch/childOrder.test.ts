import type { PermissionMap } from '../../../entities/Permissions'
import { i18n } from '../../../i18n/i18n'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import { strictTranslate } from '../../../models/testing/strictTranslate'
import { TaskClient } from '../../../models/testing/TaskClient'
import { alerts, pressAlertButton } from '../../../platform/alerts/index.node'
import { moveChild } from './childOrder'
import { deleteBranch } from './deleteBranch'

const at = (x: number, y: number, listPosition: number) => ({
  type: 'node',
  paperId: 'map',
  parentId: 'idea',
  relative: { x, y },
  listPosition,
})

const permissions = { 'paper/paperItem/update': { value: 'YES' } } as const

function openMap() {
  const client = new TaskClient({
    PAPER: { map: { themeId: 'speed', permissions } },
    PAPER_ITEM: {
      idea: { type: 'mainidea', paperId: 'map' },
      high: at(300, -100, 1024),
      low: at(300, 100, 2048),
      leftLow: at(-300, 100, 2048),
      leftHigh: at(-300, -100, 1024),
      leaf: { ...at(200, 0, 1024), parentId: 'high' },
      twig: { ...at(200, 50, 2048), parentId: 'high' },
    },
  })
  const find = (id?: string) => (id ? client.get('PAPER_ITEM', id) : undefined)
  const surroundings = {
    entityManager: client.entityManager,
    navigation: { navigate() {} },
    t: i18n.t,
  }
  return { client, find, surroundings }
}

test.each<[string, string, string | undefined, string | undefined, [object, number]]>([
  ['between two on the right', 'leftLow', 'high', 'low', [{ x: 300, y: 0 }, 1536]],
  ['at the top of the list', 'low', undefined, 'high', [{ x: 300, y: -200 }, 0]],
  ['at the end of the list', 'leftLow', 'leftHigh', undefined, [{ x: -300, y: -200 }, 0]],
  ['at the end of its own side', 'high', 'low', 'leftLow', [{ x: 300, y: 200 }, 3072]],
  ['at the start of its own side', 'leftHigh', 'low', 'leftLow', [{ x: -300, y: 200 }, 3072]],
])('a branch dropped %s', (_, id, previous, next, moved) => {
  const { client, find } = openMap()
  const child = find(id) as PaperItemModel
  moveChild(child, { previous: find(previous), next: find(next) }, client.entityManager)
  expect(client.takeSent()).toEqual([[id, ['/relative', moved[0]], ['/listPosition', moved[1]]]])
})

test('children that are kept stand behind the siblings of the branch that goes, in their order', () => {
  const { client, find, surroundings } = openMap()
  find('twig')?.set('listPosition', -1024)
  deleteBranch(find('high') as PaperItemModel, surroundings)
  pressAlertButton('Delete and keep children')
  expect(client.takeSent()).toEqual([
    ['twig', ['/parentId', 'idea'], ['/listPosition', 3072]],
    ['leaf', ['/parentId', 'idea'], ['/listPosition', 4096]],
    ['high', ['/deleted', true]],
  ])
})

test('whoever deletes a branch is asked again when others hang something on it meanwhile', () => {
  const { client, find, surroundings } = openMap()
  deleteBranch(find('leaf') as PaperItemModel, surroundings)
  client.hold({ PAPER_ITEM: { bud: { ...at(200, 0, 1024), parentId: 'leaf' } } })
  pressAlertButton('Yes')
  expect(client.takeSent()).toEqual([])
  pressAlertButton('Delete all')
  expect(client.takeSent()).toEqual([['leaf', ['/deleted', true]]])
})

test.each(['Delete and keep children', 'Delete all'])(
  'a map that is archived before the answer stays as it is: %s',
  (answer) => {
    const { client, find, surroundings } = openMap()
    deleteBranch(find('high') as PaperItemModel, surroundings)
    const refused = { value: 'NO', reason: 'PAPER_ARCHIVED' } as const
    client.get('PAPER', 'map').set({ permissions: { paper: refused } })
    pressAlertButton(answer)
    expect([client.takeSent(), alerts.at(-1)?.title]).toEqual([[], 'Archived Mind Map'])
  },
)

const OWN = { value: 'CREATED_BY' } as const
const VISITOR = { 'paper/paperItem/update': OWN }
const MEMBER = { ...permissions, 'paper/paperItem/update/deleted': OWN }

test('nothing goes when a member has hung a branch on that of a visitor before the answer', () => {
  const { client, find, surroundings } = openMap()
  client.get('PAPER', 'map').set({ permissions: VISITOR })
  for (const id of ['high', 'leaf', 'twig']) find(id)?.set({ createdBy: 'me' })
  for (const answer of ['Delete and keep children', 'Delete all']) {
    deleteBranch(find('high') as PaperItemModel, surroundings)
    const bud = { ...at(200, 0, 1024), parentId: 'high', createdBy: 'ann' }
    client.hold({ PAPER_ITEM: { bud } })
    pressAlertButton(answer)
    expect([client.takeSent(), alerts.at(-1)?.title]).toEqual([[], 'Sorry'])
    client.entityManager.getCollection('PAPER_ITEM').remove('bud')
  }
})

test.each<[who: string, rights: PermissionMap, createdBy: string, answers: string[]]>([
  ['who made them', VISITOR, 'me', ['Cancel', 'Delete and keep children', 'Delete all']],
  ['who may only move them', MEMBER, 'ann', ['Cancel', 'Delete and keep children']],
  ['a visitor who may do neither', VISITOR, 'ann', ['OK']],
])('what becomes of the children is up to %s', (_, rights, createdBy, answers) => {
  const { client, find, surroundings } = openMap()
  client.get('PAPER', 'map').set({ permissions: rights })
  const branch = find('high') as PaperItemModel
  branch.set({ createdBy: 'me' })
  for (const id of ['leaf', 'twig']) find(id)?.set({ createdBy })
  deleteBranch(branch, { ...surroundings, t: strictTranslate })
  expect(alerts.at(-1)?.buttons?.map(({ text }) => text)).toEqual(answers)
})
