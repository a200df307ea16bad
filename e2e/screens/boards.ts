import type { Page } from 'playwright-core'
import { documentId } from '../../service/demo/documents'
import { newcomerLogin } from '../../service/demoLogin'
import { i18n } from '../../src/i18n/i18n'
import type { TextKey } from '../../src/i18n/tables'
import { addPeople, choose, fill, openMenu, press, type Screen } from './Screen'

const board = (key: string) => `/projects/${documentId(key)}`

const openDetails =
  (name: TextKey = 'Task Board details') =>
  async (page: Page): Promise<void> => {
    await press(page, 'More options')
    await page.getByRole('menuitem', { name: i18n.t(name) }).click()
  }

export const boardSettings: Screen[] = [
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

async function fillNewBoard(page: Page): Promise<void> {
  await fill(page, 'Task Board name', 'Shop in the old mill')
  await addPeople(page)
  await page.getByRole('combobox', { name: i18n.t('Template'), exact: true }).click()
  await page.getByRole('option').nth(1).click()
}

export const boards: Screen[] = [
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

const autumn = `/projects/${documentId('autumn')}`

export const openBoard: Screen[] = [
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
