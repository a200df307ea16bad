import type { Page } from 'playwright-core'
import { branchId } from '../service/demo/createMap'
import { itemId } from '../service/demo/createWhiteboard'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import {
  consentLogin,
  demoLogin,
  type Login,
  newcomerLogin,
  partnerLogin,
  secondLogin,
  twoFactorLogin,
  unfinishedLogin,
} from '../service/demoLogin'
import { i18n } from '../src/i18n/i18n'
import type { TextKey } from '../src/i18n/tables'

/** A screen of the app, and how to get there. */
export interface Screen {
  name: string
  path: string
  /** Who looks at it; nobody for the sign-in screens. */
  login?: Login
  steps?: (page: Page) => Promise<unknown>
}

/** Finds a button by its English text, in the language that is being looked at. */
const press = (page: Page, text: TextKey) =>
  page
    .getByRole('button', { name: i18n.t(text) })
    .last()
    .click()

const fill = (page: Page, label: TextKey, text: string) =>
  page.getByLabel(i18n.t(label), { exact: true }).fill(text)

async function logIn(page: Page, password: string): Promise<void> {
  await press(page, 'LOG IN WITH EMAIL')
  await fill(page, 'Email Address', twoFactorLogin.email)
  await fill(page, 'Password', password)
  await page.getByLabel(i18n.t('Password'), { exact: true }).press('Enter')
}

const signIn: Screen[] = [
  { name: 'onboarding', path: '/auth/onboarding' },
  { name: 'login', path: '/auth/login' },
  {
    name: 'login-refused',
    path: '/auth/login',
    steps: (page) => logIn(page, 'not the password'),
  },
  {
    name: 'login-code',
    path: '/auth/login',
    steps: (page) => logIn(page, twoFactorLogin.password),
  },
  { name: 'register', path: '/auth/register' },
  {
    name: 'register-refused',
    path: '/auth/register',
    steps: async (page) => {
      await press(page, 'Sign up')
      await press(page, 'Sign up')
    },
  },
]

const home: Screen[] = [
  { name: 'home', path: '/' },
  { name: 'menu', path: '/', steps: (page) => press(page, 'Menu') },
  {
    name: 'new-task',
    path: '/',
    steps: (page) =>
      page.getByRole('button', { name: i18n.t('Create a Task'), exact: true }).click(),
  },
  { name: 'confirmation', path: '/', login: unfinishedLogin },
  { name: 'partner-terms', path: '/', login: partnerLogin },
  { name: 'invite', path: '/invite' },
  { name: 'notifications', path: '/notifications' },
  { name: 'notifications-dismissed', path: '/notifications?view=DISMISSED' },
  { name: 'notifications-none', path: '/notifications', login: newcomerLogin },
  { name: 'move-from-inbox', path: '/notifications', steps: (page) => press(page, 'Move Task') },
  { name: 'consent', path: '/', login: consentLogin },
  { name: 'coming', path: '/chat' },
]

const settings: Screen[] = [
  { name: 'settings', path: '/settings' },
  {
    name: 'settings-language',
    path: '/settings',
    steps: (page) => press(page, 'Change language'),
  },
  { name: 'task-settings', path: '/task-settings' },
  {
    name: 'debug',
    path: '/settings',
    steps: (page) => page.getByRole('button', { name: 'Debug menu' }).click(),
  },
  { name: 'account', path: '/account' },
  { name: 'delete-account', path: '/delete-account' },
  { name: 'help', path: '/help' },
  {
    name: 'help-guide',
    path: '/help',
    steps: (page) =>
      page
        .getByRole('group', { name: i18n.t('Chat') })
        .getByRole('button')
        .click(),
  },
]

const plannerPath = '/all-tasks/my-planner'

async function openUnplanned(page: Page): Promise<void> {
  await press(page, 'Add tasks')
  await page.getByRole('menuitem', { name: i18n.t('Unplanned') }).click()
}

const planner: Screen[] = [
  { name: 'planner', path: plannerPath },
  { name: 'planner-add', path: plannerPath, steps: (page) => press(page, 'Add tasks') },
  { name: 'planner-unplanned', path: plannerPath, steps: openUnplanned },
  {
    name: 'planner-not-found',
    path: plannerPath,
    steps: async (page) => {
      await openUnplanned(page)
      await page.getByRole('searchbox').fill('xyz')
      await page.getByText('xyz', { exact: true }).waitFor()
    },
  },
  { name: 'planner-guide', path: plannerPath, login: newcomerLogin },
]

const chair = `/tasks/${taskId('autumn', 'Sketch the reading chair')}`

const showTab = (text: TextKey) => (page: Page) =>
  page.getByRole('tab', { name: i18n.t(text) }).click()

const calendar = '/all-tasks/calendar'
const archive = '/all-tasks/completed'

const showOthers = async (page: Page) => {
  await page.getByRole('combobox').first().click()
  await page.getByRole('option').last().click()
}

/** Its guide is shown once to everybody. */
async function openArchive(page: Page): Promise<void> {
  await page.getByText(i18n.t('This Week'), { exact: true }).waitFor()
  const end = page.getByRole('button', { name: i18n.t('Get started') })
  if (await end.isVisible()) await end.click()
}

const weeks: Screen[] = [
  { name: 'calendar', path: calendar },
  { name: 'calendar-next-week', path: calendar, steps: (page) => press(page, 'Next Week') },
  { name: 'calendar-empty', path: calendar, login: newcomerLogin },
  { name: 'calendar-read-only', path: calendar, steps: showOthers },
  { name: 'archive', path: archive, steps: openArchive },
  { name: 'archive-empty', path: archive, login: newcomerLogin, steps: openArchive },
  { name: 'archive-guide', path: archive, login: secondLogin },
]

const tasks: Screen[] = [
  ...weeks,
  { name: 'task', path: chair },
  { name: 'task-notes', path: chair, steps: showTab('Notes') },
  { name: 'task-comments', path: chair, steps: showTab('Comment') },
  { name: 'task-files', path: chair, steps: showTab('Attach') },
  { name: 'task-checklist', path: chair, steps: showTab('List') },
  { name: 'task-history', path: `${chair}/history` },
]

const board = (key: string) => `/projects/${documentId(key)}`

const openDetails =
  (name: TextKey = 'Task Board details') =>
  async (page: Page): Promise<void> => {
    await press(page, 'More options')
    await page.getByRole('menuitem', { name: i18n.t(name) }).click()
  }

const boardSettings: Screen[] = [
  { name: 'board-history', path: `${board('autumn')}?view=FEED` },
  {
    name: 'board-history-kinds',
    path: `${board('autumn')}?view=FEED`,
    steps: (page) => page.getByRole('combobox', { name: i18n.t('Show') }).click(),
  },
  {
    name: 'board-history-people',
    path: `${board('autumn')}?view=FEED`,
    steps: (page) => page.getByRole('combobox', { name: i18n.t('for'), exact: true }).click(),
  },
  { name: 'board-details', path: `${board('autumn')}?view=FEED`, steps: openDetails() },
  { name: 'board-details-archived', path: board('fair'), steps: openDetails() },
  {
    name: 'board-details-template',
    path: board('new-product'),
    steps: async (page) => {
      await openDetails('Template details')(page)
      await page.getByRole('switch', { name: i18n.t('Enable public sharing') }).check()
    },
  },
]

const searchFor = (text: string) => (page: Page) => page.getByRole('searchbox').fill(text)

const search: Screen[] = [
  { name: 'search', path: '/all-tasks/search', steps: searchFor('oak') },
  { name: 'search-nothing', path: '/all-tasks/search', steps: searchFor('oaken') },
]

/** Chooses an entry of a picker by its English text. */
const choose = async (page: Page, picker: TextKey, entry: string) => {
  await page.getByRole('combobox', { name: i18n.t(picker), exact: true }).click()
  await page.getByRole('option', { name: entry, exact: true }).click()
}

async function addPeople(page: Page): Promise<void> {
  await press(page, 'ADD')
  await page.getByRole('checkbox').first().click()
  await page.getByRole('checkbox').nth(1).click()
  await page.getByPlaceholder(i18n.t('Enter an email address...')).fill('mill@example.com')
  await press(page, 'ADD EMAIL')
  await press(page, 'DONE')
}

async function fillNewBoard(page: Page): Promise<void> {
  await fill(page, 'Task Board name', 'Shop in the old mill')
  await addPeople(page)
  await page.getByRole('combobox', { name: i18n.t('Template'), exact: true }).click()
  await page.getByRole('option').nth(1).click()
}

const boards: Screen[] = [
  { name: 'task-boards', path: '/projects/all' },
  { name: 'task-boards-empty', path: '/projects/all', login: newcomerLogin },
  {
    name: 'task-boards-archived',
    path: '/projects/all',
    steps: (page) => choose(page, 'Show', i18n.t('Archived')),
  },
  { name: 'new-task-board', path: '/projects/new', steps: fillNewBoard },
  {
    name: 'new-task-board-unnamed',
    path: '/projects/new',
    steps: (page) => press(page, 'Create'),
  },
  { name: 'whiteboards', path: '/whiteboards/all' },
  {
    name: 'whiteboards-templates',
    path: '/whiteboards/all',
    steps: (page) => choose(page, 'Show', i18n.t('Templates')),
  },
]

const whiteboard = (key: string) => `/whiteboards/${documentId(key)}/settings`

const itemPage = (page: 'notes' | 'comments', item: string) =>
  `/whiteboard/${page}/${documentId('catalogue')}/${itemId('catalogue', item)}`

const openMember = (name: string) => (page: Page) => page.getByRole('button', { name }).click()

const whiteboardPages: Screen[] = [
  { name: 'new-whiteboard', path: '/whiteboards/new' },
  {
    name: 'new-whiteboard-unnamed',
    path: '/whiteboards/new',
    steps: (page) => press(page, 'Create whiteboard'),
  },
  { name: 'whiteboard-settings', path: whiteboard('window') },
  { name: 'whiteboard-settings-archived', path: whiteboard('old shop') },
  {
    name: 'whiteboard-delete',
    path: whiteboard('window'),
    steps: (page) => press(page, 'Delete whiteboard'),
  },
  { name: 'whiteboard-member', path: whiteboard('window'), steps: openMember('Priya Nair') },
  {
    name: 'whiteboard-member-group',
    path: whiteboard('window'),
    steps: async (page) => {
      await openMember('Priya Nair')(page)
      await press(page, 'Default')
    },
  },
  { name: 'whiteboard-notes', path: itemPage('notes', 'story') },
  { name: 'whiteboard-comments', path: itemPage('comments', 'story') },
  { name: 'whiteboard-no-comments', path: itemPage('comments', 'cover') },
  { name: 'whiteboard-missing-item', path: itemPage('comments', 'nothing') },
]

const autumn = `/projects/${documentId('autumn')}`

const openMenu = async (page: Page, button: TextKey, entry: TextKey) => {
  await press(page, button)
  await page.getByRole('menuitem', { name: i18n.t(entry) }).click()
}

const chooseTemplate = async (page: Page) => {
  await press(page, 'Choose')
  await page.getByRole('radio').nth(1).click()
}

const maps: Screen[] = [
  { name: 'maps', path: '/mindmaps/all' },
  { name: 'maps-empty', path: '/mindmaps/all', login: newcomerLogin },
  { name: 'maps-archived', path: '/mindmaps/all/ARCHIVED' },
  { name: 'maps-templates', path: '/mindmaps/all/TEMPLATES' },
  { name: 'maps-not-found', path: '/mindmaps/all', steps: searchFor('oaken') },
  {
    name: 'new-map',
    path: '/mindmaps/new',
    steps: async (page) => {
      await fill(page, 'Mind Map name', 'Shop in the old mill')
      await addPeople(page)
      await chooseTemplate(page)
      await press(page, 'Done')
    },
  },
  { name: 'new-map-template', path: '/mindmaps/new', steps: chooseTemplate },
  {
    name: 'new-map-template-info',
    path: '/mindmaps/new',
    steps: async (page) => {
      await press(page, 'Choose')
      await page.getByRole('radio').nth(1).locator('..').getByRole('button').click()
    },
  },
  { name: 'new-map-type', path: '/mindmaps/new', steps: (page) => press(page, 'Create') },
]

const openBoard: Screen[] = [
  { name: 'board', path: autumn },
  { name: 'board-menu', path: autumn, steps: (page) => press(page, 'More options') },
  {
    name: 'board-categories',
    path: autumn,
    steps: (page) => openMenu(page, 'More options', 'Go to category'),
  },
  {
    name: 'board-guide',
    path: autumn,
    steps: (page) => openMenu(page, 'More options', 'Start guide'),
  },
  {
    name: 'board-new-category',
    path: autumn,
    steps: (page) => openMenu(page, 'Add tasks', 'New Category'),
  },
  {
    name: 'board-category',
    path: autumn,
    steps: (page) =>
      page
        .getByRole('button', { name: i18n.t('Edit {{groupName}}', { groupName: 'Sketches' }) })
        .click(),
  },
  { name: 'board-urgency', path: `${autumn}?view=URGENCY_LISTS` },
  { name: 'board-archived', path: `${autumn}?view=COMPLETED_TASKS` },
  { name: 'urgency-lists', path: '/all-tasks/list' },
]

const map = (key: string, page: string) => `/mindmaps/${documentId(key)}/${page}`

const drawnMap = (key: string, steps?: Screen['steps']): Screen => ({
  name: `map-${key.replaceAll(' ', '-')}`,
  path: `/mindmaps/${documentId(key)}`,
  steps,
})

/** The keyboard brings a branch into view; then a finger finds it. */
const tapBranch = (name: string) => async (page: Page) => {
  const branch = page.getByRole('button', { name, exact: true })
  await branch.focus()
  await page.waitForTimeout(500)
  const box = await branch.boundingBox()
  if (!box) throw new Error(`${name} isn’t on the map`)
  await page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2)
  await branch.blur()
}

const lookFromFar = async (page: Page) => {
  await page.mouse.move(195, 450)
  for (let turn = 0; turn < 6; turn += 1) await page.mouse.wheel(0, 120)
}

/** In several styles, light and dark, with much on them and with nothing. */
const drawnMaps: Screen[] = [
  ...['year', 'range', 'opening', 'care', 'names', 'fair map', 'winter', 'blank map'].map((key) =>
    drawnMap(key),
  ),
  { ...drawnMap('opening', tapBranch('Food and drink')), name: 'map-active-box' },
  { ...drawnMap('opening', tapBranch('Programme')), name: 'map-active-line' },
  { ...drawnMap('range', lookFromFar), name: 'map-far' },
]

/** The phone's and the tablet's pictures are of the same map, which may be public already. */
const makePublic = (page: Page) =>
  page.getByRole('switch', { name: i18n.t('Enable public sharing') }).check()

const mapSettings: Screen[] = [
  { name: 'map-settings', path: map('year', 'settings') },
  { name: 'map-settings-organic', path: map('opening', 'settings'), login: secondLogin },
  { name: 'map-settings-archived', path: map('fair map', 'settings') },
  { name: 'map-settings-template', path: map('template-story', 'settings') },
  {
    name: 'map-settings-menu',
    path: map('year', 'settings'),
    steps: (page) => press(page, 'More options'),
  },
  { name: 'map-share-private', path: map('chair', 'share') },
  { name: 'map-share', path: map('year', 'share'), steps: makePublic },
  {
    name: 'map-share-password',
    path: map('year', 'share'),
    steps: async (page) => {
      await makePublic(page)
      await page.getByRole('switch', { name: i18n.t('Requires password') }).check()
      await fill(page, 'Password', 'short')
      await press(page, 'Save password')
    },
  },
]

const branch = (name: string) => `/branches/${branchId('opening', name)}`

const showChildren = (page: Page) => page.getByRole('tab').nth(1).click()

const openTab = (name: TextKey) => (page: Page) =>
  page.getByRole('tab', { name: i18n.t(name), exact: true }).click()

async function addTasks(page: Page, way: TextKey): Promise<void> {
  await openTab('Tasks')(page)
  await openMenu(page, 'Add tasks', way)
}

const branches: Screen[] = [
  { name: 'branch', path: branch('Guests') },
  { name: 'branch-style', path: `${branch('Guests')}?tab=STYLE` },
  { name: 'central-idea-style', path: `${branch('Opening Day')}?tab=STYLE` },
  {
    name: 'branch-cover-image',
    path: `${branch('Guests')}?tab=STYLE`,
    steps: (page) => press(page, 'Add a cover image...'),
  },
  { name: 'branch-children', path: branch('Guests'), steps: showChildren },
  { name: 'branch-childless', path: branch('The mayor?'), steps: showChildren },
  {
    name: 'branch-delete',
    path: branch('Guests'),
    steps: (page) => openMenu(page, 'More options', 'Delete branch'),
  },
  {
    name: 'central-idea-children',
    path: branch('Opening Day'),
    steps: async (page) => {
      await showChildren(page)
      await press(page, 'Add a branch on the right')
    },
  },
  { name: 'branch-files', path: `${branch('The shop itself')}?tab=ATTACHMENTS` },
  { name: 'branch-no-files', path: `${branch('The mayor?')}?tab=ATTACHMENTS` },
  { name: 'branch-comments', path: `${branch('Cinnamon buns')}?tab=COMMENTS` },
  { name: 'branch-no-comments', path: `${branch('Opening Day')}?tab=COMMENTS` },
  { name: 'branch-tasks', path: branch('17:00 Doors open'), steps: openTab('Tasks') },
  { name: 'branch-no-tasks', path: branch('The mayor?'), steps: openTab('Tasks') },
  {
    name: 'branch-new-task',
    path: branch('The mayor?'),
    steps: async (page) => {
      await addTasks(page, 'New Task')
      await press(page, 'Task options')
    },
  },
  {
    name: 'branch-find-tasks',
    path: branch('The mayor?'),
    steps: async (page) => {
      await addTasks(page, 'Find Task')
      await page.getByRole('searchbox').fill('shop')
      await page.getByRole('checkbox').first().click()
    },
  },
  { name: 'branch-more', path: branch('The mayor?'), steps: openTab('More') },
  {
    name: 'branch-add-link',
    path: branch('The mayor?'),
    steps: async (page) => {
      await openTab('More')(page)
      await press(page, 'Add Link')
    },
  },
  { name: 'map-category', path: branch('Ask this week') },
  {
    name: 'map-category-tasks',
    path: branch('Ask this week'),
    steps: (page) => openMenu(page, 'More options', 'Create tasks'),
  },
  { name: 'map-category-members', path: branch('Ask this week'), steps: showChildren },
  {
    name: 'map-category-add',
    path: branch('Ask this week'),
    steps: async (page) => {
      await showChildren(page)
      await press(page, 'Add to category')
    },
  },
]

const ideas: Screen[] = [
  { name: 'ideas', path: map('year', 'idea-bank') },
  { name: 'ideas-empty', path: map('chair', 'idea-bank') },
  {
    name: 'ideas-selected',
    path: map('year', 'idea-bank'),
    steps: async (page) => {
      await press(page, 'Multi-Select')
      await page.getByRole('checkbox').first().click()
    },
  },
  {
    name: 'ideas-move',
    path: map('year', 'idea-bank'),
    steps: async (page) => {
      await page.getByRole('button', { name: /Sundays/ }).click()
      await page.getByRole('button', { name: 'Winter', exact: true }).click()
    },
  },
]

const ofDemoUser: readonly (readonly Screen[])[] = [
  home,
  settings,
  planner,
  weeks,
  tasks,
  search,
  boardSettings,
  boards,
  whiteboardPages,
  openBoard,
  mapSettings,
  maps,
  drawnMaps,
  branches,
  ideas,
]

export const screens: readonly Screen[] = [
  ...signIn,
  ...ofDemoUser.flat().map((screen) => ({ login: demoLogin, ...screen })),
]
