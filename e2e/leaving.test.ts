import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { branchId } from '../service/demo/createMap'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { testApp } from './helpers/harness'
import { press } from './helpers/press'

const app = testApp()

const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click()

const find = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })

const frame = (page: Page, title: string) => page.frameLocator(`iframe[title="${title}"]`)

interface Deed {
  path: string
  /** Also leads to where the deed is seen. */
  open?: (page: Page) => Promise<unknown>
  prepare: (page: Page) => Promise<unknown>
  /** The last thing before the page goes. */
  finish: (page: Page) => Promise<unknown>
  see: (page: Page) => Promise<unknown>
}

const deeds: Record<string, Deed> = {
  'a task from a dialog, whose button acts later': {
    path: '/all-tasks/my-planner',
    prepare: async (page) => {
      await press(page, 'Add tasks')
      await page.getByRole('menuitem', { name: 'New Task' }).click()
      await find(page, 'Task name').fill('Rest')
    },
    finish: (page) => press(page, 'ADD'),
    see: (page) => page.getByRole('checkbox', { name: 'Rest' }).waitFor(),
  },
  'a time that has just been turned': {
    path: '/task-settings',
    prepare: (page) => press(page, 'Time: 09:00'),
    finish: async (page) => {
      await page.getByLabel('Hour').press('ArrowDown')
      await press(page, 'OK')
    },
    see: (page) => page.getByRole('button', { name: 'Time: 10:00' }).waitFor(),
  },
  'notes whose editor is closing': {
    path: `/tasks/${taskId('autumn', 'Write the assembly instructions')}`,
    open: (page) => openTab(page, 'Notes'),
    prepare: async (page) => {
      await press(page, 'Edit notes')
      await frame(page, 'Edit notes').getByRole('textbox').pressSequentially('Two screws')
      // Browsers ignore presses on a frame that has just moved.
      await page.waitForTimeout(600)
    },
    finish: (page) => frame(page, 'Edit notes').getByRole('button', { name: 'Done' }).click(),
    see: (page) => frame(page, 'Notes').getByText('Two screws').waitFor(),
  },
  'a tick and a name that is being typed': {
    path: `/tasks/${taskId('autumn', 'Sketch the reading chair')}`,
    open: (page) => openTab(page, 'List'),
    prepare: (page) => press(page, 'Checklist item, Drawing to scale'),
    finish: async (page) => {
      await page.getByRole('checkbox', { name: 'Side shelf for the cup' }).click()
      await press(page, 'Checklist item, Drawing to scale')
      await find(page, 'Checklist item').fill('Model to scale')
    },
    see: async (page) => {
      await page.getByRole('checkbox', { name: 'Side shelf for the cup', checked: true }).waitFor()
      await page.getByRole('checkbox', { name: 'Model to scale' }).waitFor()
    },
  },
  'what a whiteboard is for': {
    path: `/whiteboards/${documentId('window')}/settings`,
    prepare: (page) => find(page, 'Description').click(),
    finish: (page) => find(page, 'Description').fill('All that turns'),
    see: (page) => page.getByText('All that turns').first().waitFor(),
  },
  'the words of a branch': {
    path: `/branches/${branchId('opening', 'Opening Day')}?tab=STYLE`,
    prepare: (page) => find(page, 'Text').press('End'),
    finish: (page) => page.keyboard.type(' at last'),
    // Another tab is open by then.
    see: (page) => page.getByText('Opening Day at last').waitFor({ state: 'attached' }),
  },
}

for (const [name, { path, open, prepare, finish, see }] of Object.entries(deeds)) {
  test(`a page that goes at once, without a network, keeps ${name}`, async () => {
    const page = await app.openSignedIn({ path })
    await open?.(page)
    await prepare(page)
    await app.cutService(page)
    await finish(page)
    await page.reload()
    await open?.(page)
    await see(page)
  })
}
