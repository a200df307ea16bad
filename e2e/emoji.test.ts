/*
 * Tests reactions, the emoji picker and the list for mentions on pages of a gallery. What was
 * chosen is read from accessible names such as "🎉 2" or "Taken: 👍", and what was sent from a
 * status line. The longer tests build on their own earlier steps: the recent emojis, the skin tone
 * and the text with its cursor carry over from one step to the next.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import { testGallery } from './helpers/harness'
import { soon } from './helpers/soon'

const gallery = testGallery('emoji')

test('a chip changes at once, and only what stays is sent', async () => {
  const page = await gallery.openPage({ path: '/emoji/Reactions' })
  const row = page.getByRole('article', { name: 'The new pages are online' })
  // It doesn't stay for long.
  const isSent = page.getByRole('status').getByText('REMOVE /reactions/_p0').waitFor()
  // The 🎉 goes from 1 to 2 and back to 1, which leaves nothing to send. The 👍 goes from 3 to 2 and
  // stays there, so a single removal is expected and no addition.
  await row.getByRole('button', { name: '🎉 1' }).tap()
  await row.getByRole('button', { name: '🎉 2', pressed: true }).tap()
  await row.getByRole('button', { name: '🎉 1', pressed: false }).waitFor()
  await row.getByRole('button', { name: '👍 3', pressed: true }).tap()
  await row.getByRole('button', { name: '👍 2', pressed: false }).waitFor()
  await isSent
  assert.equal(await page.getByText('ADD /reactions').count(), 0)

  await row.getByRole('button', { name: 'Add reaction' }).tap()
  await page.getByRole('option', { name: 'smiling face with halo' }).tap()
  await row.getByRole('button', { name: '😇 1', pressed: true }).waitFor()
  await page.getByRole('dialog').waitFor({ state: 'hidden' })
  const closed = page.getByRole('article', { name: 'Without the right to react' })
  assert.ok(await closed.getByRole('button').isDisabled())
})

test('an emoji is found by category, by word and with the keyboard, and is offered again', async () => {
  const page = await gallery.openPage({ path: '/emoji/Emoji picker' })
  const dialog = page.getByRole('dialog', { name: 'Emoji' })
  const open = page.getByRole('button', { name: /^Taken:/ })
  // Goes from the first emoji up to its parent and counts the options in it, which gives the
  // length of one line.
  const line = await dialog.getByRole('option').first().locator('..').getByRole('option').count()
  assert.equal(line, 7)

  await dialog.getByRole('tab', { name: 'Flags' }).tap()
  await dialog.getByRole('tab', { name: 'Flags', selected: true }).waitFor()
  await dialog.getByRole('option', { name: 'chequered flag' }).tap()
  await dialog.waitFor({ state: 'hidden' })

  await open.tap()
  // The tab for recent emojis is awaited after a first one was taken. The flag chosen above
  // provides it.
  await dialog.getByRole('tab', { name: 'Recently used' }).waitFor()
  await dialog.getByRole('button', { name: 'Skin tone' }).tap()
  await dialog.getByRole('radio', { name: 'Dark skin tone', exact: true }).tap()
  const search = dialog.getByRole('searchbox')
  await search.fill('no such thing')
  await dialog.getByText('No Emoji Found').waitFor()
  await search.fill('thumbs')
  // Enter in the search field takes a result without a tap. The tone chosen before applies to it,
  // hence the 👍🏿 further down.
  await search.press('Enter')
  await dialog.waitFor({ state: 'hidden' })

  await open.tap()
  // Moves through the list by arrow keys alone, from the list itself and not from the search
  // field.
  await dialog.getByRole('listbox').focus()
  for (const key of ['ArrowDown', 'ArrowDown', 'ArrowRight', 'Enter']) {
    await page.keyboard.press(key)
  }
  // A press right after the last one would count as a double press.
  await page.waitForTimeout(600)
  await page.getByRole('button', { name: 'Taken: 🏁 👍🏿 😃' }).tap()
  // A tap beside this dialog closes it without taking an emoji.
  await page.touchscreen.tap(200, 60)
  await dialog.waitFor({ state: 'hidden' })
})

test('with a keyboard of their own, people type at once what they look for', async () => {
  const desk = { viewport: { width: 1440, height: 900 }, hasTouch: false, isMobile: false }
  const page = await gallery.openPage({ ...desk, path: '/emoji/Emoji picker' })
  // Both conditions have to hold for one element: the search field has the focus although nothing
  // was pressed.
  await page.getByRole('searchbox').and(page.locator(':focus')).waitFor()
  await page.keyboard.type('thumbs')
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: 'Taken: 👍' }).waitFor()
})

test('typing a mention opens the list, and a choice keeps the field ready', async () => {
  const page = await gallery.openPage({ path: '/emoji/Mentions' })
  const field = page.getByRole('textbox', { name: 'Add comment' })
  const person = (name: string) => page.getByRole('button', { name })
  // Measures the element before the field, which holds the list. The pause comes first because the
  // old height could still be there right after a key and pass by mistake. The expected 105, 70
  // and 35 are three, two and one times 35, and 0 means closed.
  const expectHeight = async (expected: number) => {
    await page.waitForTimeout(250)
    await soon(async () => {
      const height = await field.evaluate((input) => input.previousElementSibling?.clientHeight)
      assert.equal(height, expected)
    })
  }
  await field.tap()
  // An @ right after a letter, as in a mail address, doesn't open the list. One after a space
  // does.
  await field.pressSequentially('mail a@')
  await expectHeight(0)
  await field.pressSequentially(' @')
  await expectHeight(105)
  await field.pressSequentially('ann')
  await expectHeight(70)
  await person('Anna Kowalska').tap()
  await expectHeight(0)
  assert.equal(await field.inputValue(), 'mail a@ @Anna Kowalska ')

  // In the middle of the text, without another tap on the field.
  for (let step = 0; step < 15; step += 1) await page.keyboard.press('ArrowLeft')
  await page.keyboard.type('@and')
  await person('Andrés').tap()
  await page.keyboard.type('and ')
  const expected = 'mail a@ @Andrés Maximiliano Fernández de la Vega and @Anna Kowalska '
  assert.equal(await field.inputValue(), expected)
  await page.keyboard.type('@bo')
  await expectHeight(35)
  await page.keyboard.type(' ')
  await expectHeight(0)
  // The three presses take away the space, the "o" and the "b". The bare @ is left, and the list
  // is back in full.
  await page.keyboard.press('Backspace')
  await page.keyboard.press('Backspace')
  await page.keyboard.press('Backspace')
  await expectHeight(105)

  // A letter elsewhere isn't part of the name, and keys choose as well as fingers.
  await page.keyboard.press('Control+Home')
  // The unfinished @ is still in the text, but the cursor is now at the start, so this letter
  // doesn't search for anyone.
  await page.keyboard.type('e')
  await expectHeight(0)
  await page.keyboard.press('Control+End')
  await page.keyboard.type('bo')
  await expectHeight(0)
  await page.keyboard.type(' @')
  await expectHeight(105)
  await page.keyboard.press('Escape')
  await expectHeight(0)
  // Escape closed the list for that @. Removing it and typing a new one opens the list again.
  await page.keyboard.press('Backspace')
  await page.keyboard.type('@bo')
  await person('Bob Lee').press('Enter')
  // Typed without going back to the field, so it shows that the focus has returned there. The
  // space before it came with the name.
  await page.keyboard.type('!')
  assert.match(await field.inputValue(), /@Bob Lee !/)

  await page.getByRole('button', { name: 'Send' }).tap()
  await expectHeight(0)
  await page.getByRole('button', { name: 'Mention' }).tap()
  await expectHeight(105)
})
