import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { branchId } from '../service/demo/createMap'
import { documentId } from '../service/demo/documents'
import { secondLogin } from '../service/demoLogin'
import { TestClient, update } from '../service/testing/TestClient'
import { addBranch } from './helpers/addBranch'
import { startApp, TABLET, testApp } from './helpers/harness'
import { press } from './helpers/press'
import { waitUntilQuiet } from './helpers/quiet'
import { soon } from './helpers/soon'

const app = testApp(startApp)

const findIdea = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

const findField = (page: Page) =>
  page.getByRole('textbox', { name: /^(New idea...|Type to add a branch)$/ })

async function write(page: Page, ...names: string[]): Promise<void> {
  await findField(page).click()
  for (const name of names) {
    await page.keyboard.type(name)
    await page.keyboard.press('Enter')
    await findIdea(page, name).waitFor()
  }
}

async function edit(page: Page, name: string, text: string): Promise<void> {
  const row = findIdea(page, name).locator('..')
  await row.getByRole('button', { name: 'EDIT' }).click()
  await row.getByRole('textbox').fill(text)
}

test('two people collect ideas for a map, and put them in their places', async () => {
  const map = `/mindmaps/${documentId('opening')}`
  const first = await app.openSignedIn({ path: map })
  await press(first, 'More options')
  await first.getByRole('menuitem', { name: 'Idea Bank' }).click()
  const path = `${map}/idea-bank`
  const second = await app.openSignedIn({ ...TABLET, path, login: secondLogin })
  await write(first, 'Balloons', 'A brass band', 'Fireworks')
  await write(second, 'Lemonade', 'Ice cream')
  await findIdea(first, 'Ice cream').waitFor()
  // After a double press on "Save", one writes on.
  await findField(first).fill('Confetti')
  await first.getByRole('button', { name: 'Save', exact: true }).dblclick()
  await first.keyboard.type('Streamers')
  await first.keyboard.press('Enter')
  await findIdea(second, 'Streamers').waitFor()

  // Each sees what the other one changes while they type themselves.
  await edit(first, 'Balloons', 'Paper balloons')
  await edit(second, 'Fireworks', 'Sparklers')
  await press(second, 'Save')
  await findIdea(first, 'Sparklers').waitFor()
  await press(first, 'Save')
  await findIdea(second, 'Paper balloons').waitFor()
  for (const page of [first, second]) {
    assert.equal(await page.getByText('Someone else changed this text too.').count(), 0)
  }

  // What is being edited goes onto the map: the words follow it there.
  const openChildren = async (page: Page, name: string) => {
    await page.goto(new URL(`/branches/${branchId('opening', name)}`, page.url()).href)
    await page.getByRole('tab', { name: /^Children/ }).click()
  }
  const branch = await app.openSignedIn()
  await openChildren(branch, 'Guests')
  await edit(first, 'Ice cream', 'Ice cream from next do')
  await findIdea(second, 'Ice cream').click()
  await press(second, 'Guests')
  await press(second, 'Move Here')
  await findIdea(branch, 'Ice cream').waitFor()
  await waitUntilQuiet(first)
  await first.keyboard.type('or')
  await press(first, 'Save')
  await findIdea(branch, 'Ice cream from next door').waitFor()

  // What is being edited goes: the field goes too, nothing stays locked, and the words can be copied.
  await edit(first, 'Lemonade', 'Cold lemonade')
  await edit(second, 'Lemonade', 'Lemonade')
  await press(second, 'Delete')
  await press(second, 'OK')
  await first.getByRole('textbox', { name: 'New idea...' }).waitFor()
  await first.getByText('Cold lemonade').waitFor()
  await press(first, 'Copy text')

  // By who has written them, and by their words.
  await first.getByRole('searchbox').fill('SPARK')
  await findIdea(first, 'Paper balloons').waitFor({ state: 'detached' })
  await first.getByRole('searchbox').fill('nothing like it')
  await press(first, 'Clear Filters')

  await press(first, 'Multi-Select')
  for (const name of ['Paper balloons', 'A brass band']) {
    await first.getByRole('checkbox', { name }).click()
  }
  await first.getByText('2 IDEAS SELECTED').waitFor()
  await press(first, 'Move Ideas')
  await first.getByText('Move 2 Ideas').waitFor()
  await first.getByRole('searchbox').last().fill('programme')
  await press(first, 'Programme')
  await press(first, 'Move Here')
  await findIdea(second, 'A brass band').waitFor({ state: 'detached' })
  await findIdea(second, 'Sparklers').waitFor()

  await first.goBack()
  await openChildren(branch, 'Programme')
  await branch.getByRole('tab', { name: 'Children (6)' }).waitFor()
  await findIdea(branch, 'Paper balloons').waitFor()
})

for (const [what, path] of [
  ['ideas', `/mindmaps/${documentId('year')}/idea-bank`],
  ['branches', `/branches/${branchId('opening', 'Guests')}`],
] as const) {
  test(`whoever writes ${what} sees the field, however many come from others`, async () => {
    const pages = await Promise.all([
      app.openSignedIn({ path }),
      app.openSignedIn({ path, login: secondLogin }),
    ])
    for (const page of what === 'branches' ? pages : []) {
      await page.getByRole('tab', { name: /^Children/ }).click()
      await press(page, 'Add a branch')
    }
    await findField(pages[1]).click()
    const ideas = Array.from({ length: 16 }, (_, at) => `Idea ${at + 1}`)
    await write(pages[0], ...ideas.slice(0, 14))
    await findIdea(pages[1], 'Idea 14').waitFor()
    // There is room below the field: who scrolls up a little still sees it.
    await pages[1].mouse.move(200, 300)
    await pages[1].mouse.wheel(0, -60)
    await write(pages[0], ...ideas.slice(14))
    for (const page of pages) {
      await findIdea(page, 'Idea 16').waitFor()
      await soon(async () => {
        const field = await findField(page).boundingBox()
        const bar = await page.getByRole('button', { name: 'Cancel' }).boundingBox()
        assert.ok(field && bar && field.y + field.height <= bar.y, 'it lies below the bar')
      })
    }
  })
}

test('whoever writes below a branch that somebody else deletes meanwhile is led to the words', async () => {
  const mayor = branchId('opening', 'The mayor?')
  const path = `/mindmaps/${documentId('opening')}?paperItemId=${mayor}`
  const page = await app.openSignedIn({ path })
  await page.getByRole('toolbar', { name: 'The mayor?' }).waitFor()
  await app.cutService(page)
  await addBranch(page, 'The mayor?', 'a child branch', 'Her deputy')
  await addBranch(page, 'Her deputy', 'a child branch', 'Bring flowers')
  // They have turned to something else by then.
  await page.keyboard.press('Escape')
  const colleague = await TestClient.signIn(app.service, secondLogin.email)
  await colleague.send(update('PAPER_ITEM', mayor, (patches) => patches.update('deleted', true)))
  await app.restoreService(page)
  await press(page, 'VIEW')
  await findIdea(page, 'Her deputy').waitFor()
})
