import type { Page } from 'playwright-core'
import { branchId } from '../../service/demo/createMap'
import type { TextKey } from '../../src/i18n/tables'
import { openMenu, openTab, press, type Screen } from './Screen'

const branch = (name: string) => `/branches/${branchId('opening', name)}`

const showChildren = (page: Page) => page.getByRole('tab').nth(1).click()

async function addTasks(page: Page, way: TextKey): Promise<void> {
  await openTab('Tasks')(page)
  await openMenu(page, 'Add tasks', way)
}

export const branches: Screen[] = [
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
