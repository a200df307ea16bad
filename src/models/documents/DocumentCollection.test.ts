import { i18n } from '../../i18n/i18n'
import { TaskClient } from '../testing/TaskClient'
import type { DocumentModel } from './DocumentModel'

const day = (number: number) => `2024-03-0${number}T00:00:00.000Z`

const joined = (number: number, userId = 'me') => ({
  members: [{ _id: 'member', userId, addedAt: day(number) }],
})

const ids = (documents: Iterable<DocumentModel>) => Array.from(documents, ({ id }) => id).join(' ')

beforeEach(() => i18n.changeLanguage('en'))

test('the boards that the user has put in order come first, the others as they joined them', () => {
  const projectSettings = [
    { projectId: 'a', listPosition: 1 },
    { projectId: 'gone', listPosition: 0.5 },
    { projectId: 'b', listPosition: 0 },
    { projectId: 'a', listPosition: 7 },
  ]
  const client = new TaskClient({
    USER: { me: { projectSettings } },
    PROJECT: {
      late: joined(3),
      a: joined(1),
      stranger: joined(1, 'ann'),
      early: joined(2),
      b: joined(4),
      linked: { ...joined(5), parentBoardId: 'map' },
      archived: { ...joined(1), archived: true },
      inbox: { ...joined(1), type: 'INBOX' },
    },
  })
  const projects = client.entityManager.getCollection('PROJECT')
  const me = client.get('USER', 'me')
  expect(ids(projects.getActiveProjects(me))).toBe('b a early late stranger')
  expect(ids(projects.getActiveProjects(me, true))).toBe('b a early late linked stranger')
  expect(projects.getByParentBoardId('map')?.id).toBe('linked')
  expect(projects.findInbox()?.id).toBe('inbox')
})

describe('lists of every kind', () => {
  const lastOpenedAt = (number: number) => ({ lastOpenedAt: day(number) })
  const opened = { new: lastOpenedAt(1), old: lastOpenedAt(3), mine: lastOpenedAt(2), x: {} }
  const documents = {
    x: { type: 'NORMAL', createdAt: day(1) },
    old: { type: 'NORMAL', createdAt: day(2), lastUpdatedAt: day(2) },
    new: { type: 'NORMAL', createdAt: day(3), lastUpdatedAt: day(5) },
    untyped: {},
    gone1: { type: 'NORMAL', archived: true, archivedAt: day(5) },
    gone2: { type: 'NORMAL', archived: true, archivedAt: day(4) },
    gone3: { type: 'NORMAL', archived: true },
    mine: { type: 'TEMPLATE', name: 'b', language: 'fr' },
    Mine: { type: 'TEMPLATE', name: 'A', visibility: 'PUBLIC', ownerUserId: 'me' },
    shared: { type: 'TEMPLATE', name: 'c', visibility: 'PUBLIC', ...joined(1) },
    strange: { type: 'TEMPLATE', name: 'a', visibility: 'PUBLIC', ...joined(1, 'ann') },
    french: { type: 'TOVRA_TEMPLATE', name: 'd', language: 'fr' },
    english: { type: 'TOVRA_TEMPLATE', name: 'e' },
    radial: { type: 'TOVRA_RADIAL_TEMPLATE', name: 'f', language: 'fr' },
    oldOne: { type: 'TEMPLATE', archived: true },
  }
  const client = new TaskClient({
    USER: {
      me: { projectSettings2: opened, paperSettings2: opened, projectBoardSettings2: opened },
    },
    PROJECT: documents,
    PAPER: documents,
    PROJECT_BOARD: documents,
  })
  const { entityManager } = client
  const me = client.get('USER', 'me')
  const projects = entityManager.getCollection('PROJECT')
  const papers = entityManager.getCollection('PAPER')
  const projectBoards = entityManager.getCollection('PROJECT_BOARD')

  test('what was opened last comes first; of mind maps the templates too', () => {
    expect(ids(projects.getRecentProjects(me))).toBe('old new')
    expect(ids(projectBoards.getRecentProjectBoards(me))).toBe('old new')
    expect(ids(papers.getRecentPapers(me))).toBe('old mine new')
  })

  test('what was archived first comes first', () => {
    expect(ids(projects.getArchivedProjects())).toBe('gone3 gone2 gone1')
    expect(ids(papers.getArchivedPapers())).toBe('gone3 gone2 gone1')
    expect(ids(projectBoards.getArchivedProjectBoards())).toBe('gone3 gone2 gone1')
  })

  test('the service’s templates in the user’s language, then those of the user', async () => {
    expect(ids(projects.getTemplateProjects(entityManager))).toBe('english Mine mine shared')
    expect(ids(papers.getTemplatePapers(entityManager, null))).toBe(
      'english Mine mine shared radial',
    )
    expect(ids(projectBoards.getTemplateProjectBoards(entityManager, ['TEMPLATE']))).toBe(
      'Mine mine shared',
    )
    expect(ids(papers.getTemplatePapers(entityManager, []))).toBe('')
    expect(ids(projects.getArchivedTemplateProjects(entityManager))).toBe('oldOne')
    await i18n.changeLanguage('fr')
    expect(ids(projects.getTemplateProjects(entityManager))).toBe('french Mine mine shared')
  })

  test('sorted on the user’s wish, without a date last', () => {
    const normal = papers.filterByIds(['x', 'old', 'new'])
    expect(ids(normal.orderByCreatedAt())).toBe('new old x')
    expect(ids(normal.orderByLastUpdatedAt())).toBe('new old x')
    expect(ids(normal.orderByLastOpened(me))).toBe('old new x')
  })

  test('filters that screens combine', () => {
    expect(ids(projects.filterByName('B'))).toBe('mine')
    expect(ids(projects.filterByNotIds(['x', 'old']).filterByIds(['x', 'new']))).toBe('new')
    expect(ids(projects.filterByIsUserMember('ann'))).toBe('strange')
    expect(ids(projectBoards.filterByOwnerUserId('me'))).toBe('Mine')
  })
})

test('the inbox is nobody’s own board', () => {
  const client = new TaskClient({
    PROJECT: { inbox: { type: 'INBOX', ownerUserId: 'me' }, board: { ownerUserId: 'me' } },
  })
  expect(ids(client.entityManager.getCollection('PROJECT').filterByOwnerUserId('me'))).toBe('board')
})

test('boards by the view that they open in: their own, the user’s for it, the user’s for all', () => {
  const client = new TaskClient({
    USER: { me: { settings: { defaultProjectView: 'gantt' } } },
    PROJECT: { own: { defaultView: 'WORKFLOW' }, chosen: {}, usual: {} },
  })
  const filterByView = (name: string) =>
    ids(
      client.entityManager
        .getCollection('PROJECT')
        .filterByView(client.entityManager, name, { own: 'gantt', chosen: 'x' }),
    )
  const names = ['all', 'workflow', 'canvas', 'gantt', 'Gantt']
  expect(names.map(filterByView)).toEqual(['own chosen usual', 'own', 'chosen', 'usual', ''])
})

test('mind maps by the family of their style', () => {
  const client = new TaskClient({
    PAPER: {
      box: { themeId: 'box' },
      organic: { themeId: 'organic_v2' },
      radial: { themeId: 'radial_dark' },
      flow: { themeId: 'flowchart' },
      none: {},
    },
  })
  const papers = client.entityManager.getCollection('PAPER')
  const names = ['all', 'mindmap', 'radial', 'flowchart', 'Radial']
  expect(names.map((name) => ids(papers.filterByView(null, name)))).toEqual([
    'box organic radial flow none',
    'box organic none',
    'radial',
    'flow',
    '',
  ])
  expect(ids(papers.filterByOrganic(true))).toBe('organic')
})
