/*
 * Adds and removes tags on one task, from two users' pages and from a client that talks to the
 * service directly. What is done on one side is awaited on the other. The rest is about the
 * keyboard: where the focus goes when the thing that has it disappears, and whether the field
 * stays in view when the phone is turned.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { TestClient, update } from '../service/testing/TestClient'
import { PHONE, TABLET, testApp } from './helpers/harness'
import { setPriyasRole } from './helpers/setPriyasRole'
import { soon } from './helpers/soon'

const app = testApp()

const id = taskId('autumn', 'Sketch the reading chair')
const path = `/tasks/${id}`

const findField = (page: Page) => page.getByRole('textbox', { name: 'Add a tag' })
const findTag = (page: Page, tag: string) =>
  page.getByRole('button', { name: `Remove ${tag}`, exact: true })
const findSuggestion = (page: Page, tag: string) =>
  page.getByRole('button', { name: tag, exact: true })
/**
 * Asks the service, not a page, so it gives the tags as they are stored, in their order.
 */
const readTags = async (client: TestClient): Promise<string[]> =>
  (await client.call('GET', `/api/v2/tasks/${id}`)).body.tasks[0].tags

test('tags are typed and taken from the suggestions by finger and by keys, from both sides', async () => {
  const client = await TestClient.signIn(app.service)
  const ellen = await app.openSignedIn({ path })
  const priya = await app.openSignedIn({ ...TABLET, path, login: secondLogin })

  await findField(ellen).tap()
  await findSuggestion(ellen, 'wood').tap()
  await findTag(priya, 'wood').waitFor()
  // The field still has the focus.
  await ellen.keyboard.type('soft, dark red ,wood,sho')
  await findTag(priya, 'dark red').waitFor()
  assert.equal(await findField(ellen).inputValue(), 'sho')
  await client.send(update('TASK', id, (patches) => patches.add('tags', 'shop')))
  await findTag(ellen, 'shop').waitFor()
  // A tag the task has got meanwhile is no longer suggested, but what is being typed must not
  // change.
  await findSuggestion(ellen, 'shop').waitFor({ state: 'detached' })
  assert.equal(await findField(ellen).inputValue(), 'sho')
  // Enter alone takes the text as it is typed, 'sho', and no suggestion.
  await ellen.keyboard.press('Enter')
  await findTag(priya, 'sho').click()
  await findTag(ellen, 'sho').waitFor({ state: 'detached' })

  await ellen.keyboard.type('phot')
  // The arrow goes to a suggestion first, so Enter now takes 'photos' and not 'phot'.
  await ellen.keyboard.press('ArrowDown')
  await ellen.keyboard.press('Enter')
  await findTag(priya, 'photos').waitFor()
  await ellen.keyboard.type('last')
  await ellen.keyboard.press('Enter')
  await findTag(priya, 'last').waitFor()
  // The tags are in the order they were added, with 'wood' once and the removed 'sho' gone.
  assert.deepEqual(await readTags(client), ['wood', 'soft', 'dark red', 'shop', 'photos', 'last'])

  await findField(priya).fill('')
  await findSuggestion(priya, 'suppliers').waitFor()
  await setPriyasRole(client, 'PROJECT', 'autumn', 'READ_ONLY')
  await findField(priya).waitFor({ state: 'detached' })
  await findSuggestion(priya, 'suppliers').waitFor({ state: 'detached' })
  // Who may only read still sees the tags, but can't remove them.
  assert.equal(await findTag(priya, 'wood').isEnabled(), false)
})

test('whoever is on the cross of a tag or a person as they go isn’t on the next one’s', async () => {
  const client = await TestClient.signIn(app.service)
  const page = await app.openSignedIn({ path })
  const [gone, next] = ['pine', 'elm']
  await client.send(update('TASK', id, (patches) => patches.add('tags', gone).add('tags', next)))
  await findTag(page, next).waitFor()
  await page.keyboard.press('Tab')
  await findTag(page, gone).focus()
  await client.send(update('TASK', id, (patches) => patches.removeByValue('tags', gone)))
  // If the focus went on to the cross of 'elm', another press of the key would remove a tag nobody
  // meant to.
  await findField(page).and(page.locator(':focus')).waitFor()
  await findTag(page, 'Aiko Tanaka').press('Enter')
  await page.locator('[aria-label="Add assignees"]:focus').waitFor()
})

test('a field that is typed into stays in view when the phone is turned', async () => {
  const page = await app.openSignedIn({ path })
  await findField(page).tap()
  await page.keyboard.type('sof')
  const { width, height } = PHONE.viewport
  // Width and height change places, so from here on `width` is the height of the view.
  await page.setViewportSize({ width: height, height: width })
  await soon(async () => {
    const box = await findField(page).boundingBox()
    // Below it stands the page's foot.
    assert.ok(box && box.y > 100 && box.y + box.height < width - 48, JSON.stringify(box))
  })
})
