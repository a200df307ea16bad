import assert from 'node:assert/strict'
import { after, before, test } from 'node:test'
import type { Page } from 'playwright-core'
import { type RunningService, startService } from '../service'
import { testGallery } from './helpers/harness'

const gallery = testGallery('comments')
let service: RunningService

before(async () => {
  service = await startService({ port: 0, dataDir: null })
})

after(() => service.close())

const getParts = (page: Page) => ({
  page,
  field: page.getByRole('textbox', { name: 'Add comment' }),
  sent: page.getByRole('article'),
  press: (name: string) => page.getByRole('button', { name, exact: true }).first().tap(),
  /** Once the list has closed up around the name, so that it doesn't move away from the finger. */
  pick: async (name: string) => {
    await page.getByRole('button', { name: 'Anna', exact: true }).waitFor({ state: 'detached' })
    // Right after another one, it would be the second half of a double press.
    await page.waitForTimeout(600)
    await page.getByRole('button', { name, exact: true }).tap()
  },
  typeLeft: async (count: number) => {
    for (let step = 0; step < count; step += 1) await page.keyboard.press('ArrowLeft')
  },
})

test('a name picked in mid-text is followed by what is typed next, and outlives what happens', async () => {
  const { page, field, sent, press, pick, typeLeft } = getParts(
    await gallery.openPage({ path: '/comments/Comment' }),
  )
  await field.tap()
  await page.keyboard.type('🎉 for all of you, <b>')
  await typeLeft(' of you, <b>'.length)
  await page.keyboard.type(' @né')
  await pick('René Dupont')
  await page.keyboard.type(' and @ann')
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')
  await page.keyboard.type(' too')
  const text = '🎉 for all @René Dupont and @Ann Lee too of you, <b>'
  assert.equal(await field.inputValue(), text)

  await press('Rename')
  await press('Somebody comments')
  await page.getByText('Write the new pages!').waitFor()
  assert.equal(await field.inputValue(), text)
  await field.press('Control+Enter')
  await sent.getByText('→rene →ann').waitFor()
  const mention = (id: string, name: string) =>
    `<entity type="USER" id="${id}" mention="true">@${name}</entity>`
  const markup = `🎉 for all ${mention('rene', 'René Dupont')} and ${mention('ann', 'Ann Lee')} too of you, &lt;b&gt;`
  await sent.getByText(markup, { exact: true }).waitFor()
  assert.equal(await field.inputValue(), '')
})

test('at a desk Enter picks whom the typed name finds, and else breaks the line', async () => {
  const desk = { path: '/comments/Comment', hasTouch: false, isMobile: false }
  const { page, field } = getParts(await gallery.openPage(desk))
  await field.click()
  await page.keyboard.type('For @ren')
  await page.keyboard.press('Enter')
  await page.keyboard.type('now')
  await page.keyboard.press('Enter')
  await page.keyboard.type('Bye')
  assert.equal(await field.inputValue(), 'For @René Dupont now\nBye')
})

test('Ctrl+Z takes back more than a letter', async () => {
  const desk = { path: '/comments/Comment', hasTouch: false, isMobile: false }
  const { page, field } = getParts(await gallery.openPage(desk))
  await field.click()
  await page.keyboard.type('Please bring lights')
  await page.keyboard.press('Control+z')
  assert.ok((await field.inputValue()).length < 'Please bring light'.length)
})

test('an input method writes names, and loses no letter when one is picked meanwhile', async () => {
  const { page, field, sent, pick, typeLeft } = getParts(
    await gallery.openPage({ path: '/comments/Comment' }),
  )
  const method = await page.context().newCDPSession(page)
  const compose = async (...steps: string[]) => {
    for (const text of steps) {
      const end = { selectionStart: text.length, selectionEnd: text.length }
      await method.send('Input.imeSetComposition', { text, ...end })
    }
  }
  await field.tap()
  await compose('か', 'かくにんおねがい', '確認お願いします')
  await page.keyboard.insertText('確認お願いします')
  await typeLeft('お願いします'.length)
  await compose('＠', '＠や', '＠やま', '＠山')
  await pick('山田太郎')
  await compose('さ', 'さん')
  await page.keyboard.insertText('さん')
  assert.equal(await field.inputValue(), '確認@山田太郎 さんお願いします')

  // The last syllable is still being composed.
  await page.keyboard.type(' @')
  await compose('기')
  await pick('김민준')
  assert.equal(await field.inputValue(), '確認@山田太郎 さん @김민준 お願いします')
  await compose('と')
  await page.keyboard.press('Control+Enter')
  await page.keyboard.insertText('と')
  await page.keyboard.press('Control+Enter')
  await sent.getByText('→yamada →kim').waitFor()
  assert.equal(await sent.count(), 1)
})

test('a pasted picture goes with the comment', async () => {
  const path = `/comments/Comment?service=${service.port}`
  const { field, sent, press } = getParts(await gallery.openPage({ path }))
  await field.tap()
  await field.evaluate((element) => {
    const clipboardData = new DataTransfer()
    clipboardData.items.add(new File(['picture'], 'sketch.png', { type: 'image/png' }))
    const options = { clipboardData, bubbles: true, cancelable: true }
    element.dispatchEvent(new ClipboardEvent('paste', options))
  })
  await press('Send')
  await sent.getByText('sketch.png').waitFor()
  assert.ok(await field.evaluate((element) => element === document.activeElement))
})

test('without the right, a press on the composer says why', async () => {
  const { page, press } = getParts(await gallery.openPage({ path: '/comments/Without the right' }))
  await press('Add comment')
  await page.getByRole('alertdialog', { name: 'Archived Task Board' }).waitFor()
})
