import { test } from 'node:test'
import { testGallery } from './helpers/harness'

const gallery = testGallery('notifications')

test('a task is planned from its notification, by keyboard as by finger', async () => {
  const page = await gallery.openPage({ path: '/notifications/Tasks' })
  const planner = page.getByRole('combobox', { name: 'My Planner' })
  await planner.nth(1).focus()
  await page.keyboard.press('Enter')
  await page.getByRole('option', { name: 'Not set', selected: true }).waitFor()
  await page.getByRole('option', { name: 'Soon' }).focus()
  await page.keyboard.press('Enter')
  await planner.nth(1).getByText('Soon').waitFor()

  // Two notifications tell of the first task.
  await planner.first().tap()
  await page.getByRole('option', { name: 'Now' }).tap()
  await planner.nth(2).getByText('Now').waitFor()
})

test('buttons and links lead to what the notification is about', async () => {
  const page = await gallery.openPage({ path: '/notifications/Mentions' })
  await page.getByRole('button', { name: 'Go to chat' }).tap()
  await page.waitForURL('**#People-chat')
  await page.getByRole('button', { name: 'View comments' }).last().tap()
  await page.waitForURL('**#WhiteboardComments-whiteboard-element')
  await page.getByRole('link', { name: 'Cinnamon buns' }).tap()
  await page.waitForURL('**#PaperItem-branch')
})
