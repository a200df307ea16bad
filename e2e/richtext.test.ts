import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { testGallery } from './harness'

const gallery = testGallery('richtext')

async function openNote(isMobile = true) {
  const page = await gallery.openPage({ path: '/richtext/Note', isMobile })
  const field = page.getByRole('textbox')
  await field.click()
  const press = (name: string) => page.getByRole('button', { name, exact: true }).tap()
  return { page, field, press, expectStored: (text: string) => expectStored(page, text) }
}

/** The text of each block with its ranges, as it would be sent. */
async function expectStored(page: Page, expected: string) {
  const read = () => page.getByTestId('stored').textContent()
  for (let tries = 0; tries < 20 && (await read()) !== expected; tries++) {
    await page.waitForTimeout(50)
  }
  assert.equal(await read(), expected)
}

async function select(page: Page, length: number) {
  for (let unit = 0; unit < length; unit++) await page.keyboard.press('Shift+ArrowLeft')
}

test('a note is typed and styled, and its styles are taken back', async () => {
  const { page, field, press, expectStored } = await openNote()
  await page.keyboard.type(' for')
  await press('Bold')
  await page.keyboard.type(' May')
  await page.keyboard.press('Enter')
  await page.keyboard.press('Enter')
  await page.keyboard.type('Go')
  await expectStored('Plan for May | BOLD 8+4 /  / Go | BOLD 0+2')
  assert.equal(await field.innerText(), 'Plan for May\n\nGo')

  await select(page, 2)
  await press('Bold')
  await press('Text color')
  await press('Red')
  await press('Blue')
  await press('Back')
  await expectStored('Plan for May | BOLD 8+4 /  / Go | blue 0+2')
  await page.keyboard.press('Control+z')
  await expectStored('Plan for May | BOLD 8+4 /  / Go | red 0+2')
  await page.keyboard.press('Control+Shift+z')
  await expectStored('Plan for May | BOLD 8+4 /  / Go | blue 0+2')

  await press('Text size: 18 pt')
  await press('24 pt')
  await press('OK')
  await expectStored('Plan for May | BOLD 8+4 /  / Go | blue 0+2 | fontsize-24 0+2')
  await page.getByRole('button', { name: 'Text size: 24 pt' }).waitFor()
  // The field has the focus again, and its selection.
  await page.keyboard.type('Do')
  await press('Text size: 24 pt')
  await press('30 pt')
  await press('OK')
  await page.keyboard.type('!')
  await expectStored(
    'Plan for May | BOLD 8+4 /  / Do! | blue 0+3 | fontsize-24 0+2 | fontsize-30 2+1',
  )
})

test('the text goes on in the style of its end, and has an alignment', async () => {
  const page = await gallery.openPage({ path: '/richtext/Aligned' })
  const field = page.getByRole('textbox')
  await field.focus()
  const italic = page.getByRole('button', { name: 'Italic', pressed: true })
  await italic.waitFor()
  await page.keyboard.type('!')
  await italic.waitFor()
  assert.equal(await field.locator('span').last().innerText(), '发布计划!')
  await page.getByRole('button', { name: 'Alignment' }).click()
  await page.getByRole('button', { name: 'Align right' }).click()
  await page.getByRole('button', { name: 'Align right', pressed: true }).waitFor()
  assert.equal(await field.evaluate((element) => getComputedStyle(element).textAlign), 'right')
  await page.getByRole('button', { name: 'Back' }).click()
  await page.getByRole('button', { name: 'Text size' }).click()
  await page.getByRole('button', { name: 'CANCEL' }).click()
  await italic.waitFor()
  assert.equal(await page.getByTestId('written').count(), 0, 'the dialog ended the editing')
  await field.blur()
  await page.getByTestId('written').waitFor()
  await page.getByRole('button').first().waitFor({ state: 'detached' })
})

test('lines are opened and emptied, selections go on, and words are dragged', async () => {
  const { page, field, press, expectStored } = await openNote(false)
  await page.keyboard.press('Enter')
  await page.keyboard.type('a')
  await page.keyboard.press('Backspace')
  await page.keyboard.insertText('one\ntwo')
  await expectStored('Plan / one / two')

  await select(page, 1)
  await press('Bold')
  await select(page, 1)
  await press('Underline')
  await expectStored('Plan / one / two | UNDERLINE 1+2 | BOLD 2+1')

  const runs = field.locator('span')
  await runs.nth(1).dblclick()
  await runs.nth(1).hover()
  await page.mouse.down()
  const start = await runs.first().boundingBox()
  assert(start)
  await page.mouse.move(start.x, start.y + 5, { steps: 5 })
  await page.mouse.up()
  await expectStored('twoPlan / one')
})

test('texts are composed in other scripts, pasted and deleted', async () => {
  const { page, press, expectStored } = await openNote()
  const ime = await page.context().newCDPSession(page)
  const compose = async (...steps: string[]) => {
    for (const text of steps) {
      const end = text.length
      await ime.send('Input.imeSetComposition', { text, selectionStart: end, selectionEnd: end })
    }
    await ime.send('Input.insertText', { text: steps.at(-1) ?? '' })
  }
  await press('Bold')
  await compose('k', 'け', 'けい', 'けいか', 'けいかく', '計画')
  await press('Bold')
  await compose('ㄱ', '계')
  await compose('ㅎ', '호', '획')
  await press('Italic')
  await compose('ji', 'ji hua', '计划')
  await expectStored('Plan計画계획计划 | BOLD 4+2 | ITALIC 8+2')

  // An accent that the keyboard composes, and an emoji of several units.
  await compose('´', 'é')
  await page.keyboard.insertText('👩‍💻')
  await expectStored('Plan計画계획计划é👩‍💻 | BOLD 4+2 | ITALIC 8+8')
  await page.keyboard.press('Backspace')
  await page.keyboard.press('Home')
  await page.keyboard.press('Delete')
  await expectStored('lan計画계획计划é | BOLD 3+2 | ITALIC 7+3')

  await page.keyboard.press('Control+a')
  await page.keyboard.press('Control+x')
  await page.getByRole('textbox', { name: 'Write a note' }).waitFor()
  await page.keyboard.press('Control+v')
  await page.keyboard.press('Enter')
  await page.keyboard.press('Control+v')
  await expectStored('lan計画계획计划é / lan計画계획计划é')
})
