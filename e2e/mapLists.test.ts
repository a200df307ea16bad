/*
 * Browser tests that fill in the screens for new documents and then ask the service what has
 * arrived. The pages come from one shared app fixture. Apart from the desk test, which stays in
 * the browser, the tests also sign in a separate TestClient, so that what a screen reports is
 * checked against what is stored. There findMap turns a name into a paper, and countBranches turns
 * that paper's id into a number of items.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { documentId } from '../service/demo/documents'
import { TestClient } from '../service/testing/TestClient'
import { testApp } from './helpers/harness'
import { endPress } from './helpers/letPass'
import { waitUntilQuiet } from './helpers/quiet'

const app = testApp()

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

const signIn = () => TestClient.signIn(app.service)

/**
 * Demands exactly one paper of this name, so a map that was made twice fails here just as a lost
 * one does.
 */
async function findMap(client: TestClient, name: string) {
  const { papers } = await client.getInitialData()
  const found = papers.filter((paper: { name: string }) => paper.name === name)
  assert.equal(found.length, 1, name)
  return found[0]
}

async function countBranches(client: TestClient, paperId: string): Promise<number> {
  const { body } = await client.call('GET', `/api/v2/papers/${paperId}`)
  return body.paperItems.length
}

const TEMPLATE = 'A Decision'

// The two runs use different names, so that findMap gets a single match even if both maps are in
// the same service.
for (const isCut of [false, true]) {
  test(`a map from a template with people${isCut ? ', made without a network' : ''}`, async () => {
    const page = await app.openSignedIn({ path: '/mindmaps/all' })
    await button(page, 'New Mind Map').tap()
    const name = isCut ? 'Mill far away' : 'Mill'
    // The blanks must be trimmed on the way: findMap later compares with the bare name and would
    // find nothing otherwise.
    await page.getByRole('textbox', { name: 'Mind Map name' }).fill(`  ${name} `)
    await button(page, 'ADD').tap()
    await page.getByRole('checkbox', { name: /Priya/ }).tap()
    await page.getByRole('textbox', { name: 'Email Address' }).fill('miller@example.com')
    await button(page, 'ADD EMAIL').tap()
    await endPress(page)
    await button(page, 'DONE').tap()
    await button(page, 'Choose').tap()
    await page.getByRole('radio', { name: TEMPLATE }).tap()
    await button(page, 'Done').tap()
    await page.getByText(`New Mind Map from ${TEMPLATE}`).waitFor()

    // The template is already chosen and named on the screen, so only the creation itself happens
    // offline. The page has to reach the new map's address before the service returns, and the
    // import is expected to finish after that.
    if (isCut) await app.cutService(page)
    await button(page, 'Create').dblclick()
    await page.waitForURL(/mindmaps\/[\da-f-]{36}/)
    if (isCut) await app.restoreService(page)
    await page.getByText(`Finished creating Mind Map from ${TEMPLATE}`).waitFor()

    const client = await signIn()
    const { _id, members } = await findMap(client, name)
    assert.equal(members.length, 3)
    // The wanted number is read from the template itself, so it follows any change to the demo
    // content.
    const wanted = await countBranches(client, documentId('template-decision'))
    assert.equal(await countBranches(client, _id), wanted)
  })
}

test('a blank map asks for its type, and for the name that it lacks', async () => {
  const page = await app.openSignedIn({ path: '/mindmaps/new' })
  await button(page, 'Create').tap()
  await button(page, 'Speed').tap()
  await page.getByText('Please enter a name').waitFor()
  // The locator matches only a focused input, so this step also proves that the refusal put the
  // focus into the name field.
  await page.locator('input:focus').fill('Plain')
  await button(page, 'Create').tap()
  await button(page, 'Organic').tap()
  await page.waitForURL(/mindmaps\/[\da-f-]{36}/)
  // So does another device.
  const other = await app.openSignedIn({ path: '/mindmaps/all' })
  await other.getByRole('searchbox').fill('plain')
  await button(other, 'Plain').waitFor()
  const client = await signIn()
  const { _id, themeId } = await findMap(client, 'Plain')
  assert.deepEqual([themeId, await countBranches(client, _id)], ['organic', 1])
})

test('at a desk, whoever closes the types of a new map goes on with its name', async () => {
  const desk = { hasTouch: false, isMobile: false }
  const page = await app.openSignedIn({ path: '/mindmaps/new', ...desk })
  const name = page.getByRole('textbox', { name: 'Mind Map name' })
  await name.fill('Plain')
  await name.press('Enter')
  await button(page, 'Speed').waitFor()
  await page.keyboard.press('Escape')
  await button(page, 'Speed').waitFor({ state: 'detached' })
  await waitUntilQuiet(page)
  // These keys go to whatever has the focus, not to a located field. They complete "Plain" to
  // "Plain wood" only if the focus came back with the caret at the end, hence the wait before.
  await page.keyboard.type(' wood')
  assert.equal(await name.inputValue(), 'Plain wood')
})

test('an import that the service refuses is not reported as done', async () => {
  const missing = documentId('a template that is gone')
  for (const [kind, path] of [
    ['Task Board', `/projects/new?fromProjectId=${missing}`],
    ['Mind Map', `/mindmaps/new?fromPaperId=${missing}&type=box`],
  ]) {
    const page = await app.openSignedIn()
    // What it is called stays unknown, and so does that it is gone.
    await page.route(`**/${missing}*`, (route) => route.abort())
    await page.goto(new URL(path, page.url()).href)
    await page.getByText(`New ${kind} from Unknown`).waitFor()
    await page.getByRole('textbox', { name: `${kind} name` }).fill('Barn')
    await button(page, 'Create').tap()
    await page.getByText('The content of the template could not be added to Barn.').waitFor()
    // A count doesn't wait, so it means something only after the failure message has appeared.
    assert.equal(await page.getByText(/^Finished/).count(), 0)
  }
  // The refused content doesn't undo the map, which the service must hold exactly once.
  await findMap(await signIn(), 'Barn')
})
