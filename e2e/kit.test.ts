import assert from 'node:assert/strict'
import { test } from 'node:test'
import { TABLET, testGallery } from './helpers/harness'
import { waitUntilQuiet } from './helpers/quiet'
import { soon } from './helpers/soon'

const gallery = testGallery('kit', 'widgets')

const open = (section: string) =>
  gallery.openPage({ path: `/${encodeURIComponent(section)}`.replace('%2F', '/') })

test('a dialog keeps the focus, and Escape or a press beside it closes it', async () => {
  const page = await open('kit/Dialog')
  const dialog = page.getByRole('dialog', { name: 'New task' })
  const field = dialog.getByRole('textbox', { name: 'Task name' })
  await page.waitForFunction(() => document.activeElement?.tagName === 'INPUT')
  await page.keyboard.type('Book the hall')
  // Three buttons, then round to the field again.
  for (let presses = 0; presses < 4; presses += 1) await page.keyboard.press('Tab')
  assert.equal(await field.evaluate((input) => input === document.activeElement), true)
  await page.keyboard.press('Escape')
  await dialog.waitFor({ state: 'hidden' })

  await page.getByRole('button', { name: 'Open' }).tap()
  await dialog.waitFor()
  await page.touchscreen.tap(200, 60)
  await dialog.waitFor({ state: 'hidden' })
})

test('a dialog that is longer than the screen scrolls between its title and its buttons', async () => {
  const page = await open('kit/Long dialog')
  await page.getByRole('button', { name: 'Entry 30' }).scrollIntoViewIfNeeded()
  assert.ok(await page.getByRole('button', { name: /Schließen/ }).isVisible())
  await page.getByRole('button', { name: 'Entry 30' }).tap()
  await page.getByRole('dialog').waitFor({ state: 'hidden' })
})

test('at the browser’s largest zoom all of a long dialog scrolls, also its title', async () => {
  const page = await gallery.openPage({
    path: '/kit/Long dialog',
    viewport: { width: 320, height: 225 },
    isMobile: false,
    hasTouch: false,
  })
  const title = page.getByRole('dialog').getByRole('heading')
  const { x, y } = (await title.boundingBox()) ?? assert.fail()
  await page.mouse.move(x + 40, y + 100)
  await page.mouse.wheel(0, 200)
  await soon(async () => assert.ok(((await title.boundingBox())?.y ?? y) < 0))
})

test('a dialog shows its field beside the keyboard of a phone held sideways', async () => {
  const page = await gallery.openPage({
    path: '/kit/Dialog',
    viewport: { width: 640, height: 360 },
  })
  await page.addInitScript(() => {
    const view = Object.assign(new EventTarget(), { scale: 1, offsetTop: 0, height: 170 })
    Object.defineProperty(window, 'visualViewport', { value: view })
  })
  await page.reload()
  // Playwright would scroll to it before a tap.
  await page.waitForFunction(() => {
    const field = document.querySelector('[role=dialog] input')
    const { left = 0, top = 0, bottom = 0 } = field?.getBoundingClientRect() ?? {}
    const isSeen = (y: number) => document.elementFromPoint(left + 20, y) === field
    return field !== null && isSeen(top + 2) && isSeen(bottom - 2)
  })
  // The tap takes the focus, and so the keyboard away: the button stays below the finger until it counts.
  await page.locator('[role=dialog] input').focus()
  await page.getByRole('button', { name: /^cancel$/i }).tap()
  await page.getByRole('dialog').waitFor({ state: 'hidden' })
})

test('a dialog on a tablet stays a card beside the keyboard', async () => {
  const page = await gallery.openPage({ path: '/kit/Full-screen dialog', ...TABLET })
  await page.addInitScript(() => {
    const view = Object.assign(new EventTarget(), {
      scale: 1,
      offsetTop: 0,
      width: 1024,
      height: 400,
    })
    Object.defineProperty(window, 'visualViewport', { value: view })
  })
  await page.reload()
  const title = await page.getByRole('dialog').getByRole('heading').boundingBox()
  assert.ok(title && title.x > (TABLET.viewport.width - 640) / 2, 'it fills the window')
})

test('a menu opens at its trigger, inside the window, and closes with the choice', async () => {
  const page = await gallery.openPage({ path: '/kit/Dropdown', ...TABLET })
  // The open menu hides it from screen readers.
  const field = page.getByRole('combobox', { name: 'Task Board', includeHidden: true })
  await field.click()
  const entry = page.getByRole('option', { name: 'Summer festival' })
  const [below, box] = [await field.boundingBox(), await entry.boundingBox()]
  assert.ok(below && box && box.y >= below.y + below.height && box.x >= below.x)
  await entry.click()
  await entry.waitFor({ state: 'hidden' })
  assert.match(await field.innerText(), /^Summer festival/)
})

test('whoever presses once more before a busy page opens a list doesn’t choose from it', async () => {
  const page = await gallery.openPage({ path: '/kit/Dropdown', ...TABLET })
  const timestamp = Date.now() / 1000
  const field = page.getByRole('combobox', { name: 'Task Board' })
  const { x, y } = (await field.boundingBox()) ?? assert.fail()
  const press = { x: x + 20, y: y + 20, button: 'left', clickCount: 1 } as const
  await page.mouse.click(press.x, press.y)
  const entry = page.getByRole('option', { name: 'Summer festival' })
  await entry.waitFor()
  const session = await page.context().newCDPSession(page)
  for (const type of ['mousePressed', 'mouseReleased'] as const) {
    await session.send('Input.dispatchMouseEvent', { type, timestamp, ...press })
  }
  await waitUntilQuiet(page)
  assert.equal(await entry.count(), 1)
  await page.mouse.click(press.x, press.y)
  await entry.waitFor({ state: 'detached' })
})

test('the space bar presses boxes too, and the arrows move between choices', async () => {
  const page = await open('kit/Choices')
  const box = page.getByRole('checkbox', { name: 'Notify me about this task' })
  await box.focus()
  await page.keyboard.press('Space')
  await page.getByRole('checkbox', { name: /^Notify/, checked: false }).waitFor()
  await page.getByRole('radio', { name: 'Medium' }).focus()
  // The one between them is disabled.
  await page.keyboard.press('ArrowDown')
  assert.ok(await page.getByRole('radio', { name: 'Medium', checked: true }).isVisible())
  await page.keyboard.press('Space')
  await page.getByRole('radio', { name: 'Small', checked: true }).waitFor()
  // All of them are one stop on the way through the page.
  await page.getByRole('radio', { name: 'Medium' }).focus()
  await page.keyboard.press('Tab')
  assert.equal(await page.locator('[role="radiogroup"] :focus').count(), 0)
  await page.keyboard.press('Shift+Tab')
  await page.getByRole('radio', { name: 'Small' }).and(page.locator(':focus')).waitFor()
})

test('a list is opened and chosen from with the arrow keys', async () => {
  const page = await open('kit/Dropdown')
  const field = page.getByRole('combobox', { name: 'Task Board' })
  await field.focus()
  await page.keyboard.press('Space')
  await page.getByRole('option').first().waitFor()
  for (const key of ['ArrowDown', 'ArrowUp', 'Space']) await page.keyboard.press(key)
  await page.getByRole('option').first().waitFor({ state: 'hidden' })
  assert.match(await field.innerText(), /^Summer festival/)
  // They open it, too. Letters lead to a name, whatever was typed before in a list that has closed.
  for (const name of ['Garden', 'None']) {
    await page.keyboard.press('ArrowDown')
    await page.getByRole('listbox', { name: 'Task Board' }).and(page.locator(':focus')).waitFor()
    await page.keyboard.type(name.charAt(0))
    await page.getByRole('option', { name }).and(page.locator(':focus')).waitFor()
    await page.keyboard.press('Enter')
    await field.and(page.locator(':focus')).waitFor()
  }
})

test('a double press on the words of a box marks none of them', async () => {
  const page = await open('kit/Choices')
  await page.getByText('Notify me about this task').dblclick()
  assert.equal(await page.evaluate(() => String(getSelection())), '')
})

test('a finger that lands just beside a small control presses it', async () => {
  const page = await open('kit/Choices')
  const place = await page.getByRole('checkbox', { name: /^Notify/ }).boundingBox()
  assert.ok(place)
  await page.touchscreen.tap(place.x + 12, place.y + place.height + 4)
  await page.getByRole('checkbox', { name: /^Notify/, checked: false }).waitFor()
})

test('a sheet rises, closes with Escape and opens again', async () => {
  const page = await open('kit/Bottom sheet')
  const entry = page.getByRole('button', { name: 'Copy Message Text' })
  const opener = page.getByRole('button', { name: 'Open' })
  const waitUntilRisen = () =>
    page.waitForFunction(() => {
      const area = document.querySelector('[aria-modal="true"]')
      const buttons = [...(area?.querySelectorAll('button') ?? [])]
      return (
        buttons.length > 0 && buttons.every((it) => it.getBoundingClientRect().top < innerHeight)
      )
    })
  await waitUntilRisen()
  await page.keyboard.press('Escape')
  await entry.waitFor({ state: 'hidden' })

  await opener.focus()
  await page.keyboard.press('Enter')
  await waitUntilRisen()
  // Past the backdrop, which closes it too.
  for (const key of ['Tab', 'Tab', 'Enter']) await page.keyboard.press(key)
  await entry.waitFor({ state: 'hidden' })
  await page.waitForFunction(() => document.activeElement?.textContent === 'Open')
  await page.keyboard.press('Tab')
  assert.equal(await page.evaluate(() => document.activeElement?.tagName), 'BODY')

  await opener.tap()
  await waitUntilRisen()
  await entry.tap()
  await entry.waitFor({ state: 'hidden' })
})

test('messages come one at a time and offer their action', async () => {
  const page = await open('kit/Messages')
  await page.getByRole('button', { name: 'Snackbar' }).tap()
  await page.getByText('3 tasks created').waitFor()
  await page.getByRole('button', { name: 'UNDO' }).tap()
  await page.getByText('Undone').waitFor()
  await page.getByText('3 tasks created').waitFor({ state: 'hidden' })
  await page.getByText('Undone').waitFor({ state: 'hidden' })
})

test('the bar above the keyboard belongs to one field, which keeps the focus', async () => {
  const page = await open('widgets/Keyboard bar')
  const field = page.getByPlaceholder('Comment')
  const mention = page.getByRole('button', { name: 'Mention' })
  await field.tap()
  await mention.tap()
  await page.getByText('Pressed 1 times').waitFor()
  assert.equal(await field.evaluate((input) => input === document.activeElement), true)
  for (const key of ['Tab', 'Enter']) await page.keyboard.press(key)
  await page.getByText('Pressed 2 times').waitFor()
  await page.keyboard.type('Hello')
  // Whoever composes a text chooses its characters with the same keys.
  const ime = await page.context().newCDPSession(page)
  await ime.send('Input.imeSetComposition', { text: 'け', selectionStart: 1, selectionEnd: 1 })
  for (const key of ['Tab', 'Enter']) {
    const press = { key, windowsVirtualKeyCode: 229 }
    await ime.send('Input.dispatchKeyEvent', { type: 'rawKeyDown', ...press })
  }
  await ime.send('Input.insertText', { text: '計' })
  assert.equal(await field.inputValue(), 'Hello計')
  await page.getByText('Pressed 2 times').waitFor()
  for (const key of ['Tab', 'Tab', 'Tab']) await page.keyboard.press(key)
  await page.getByPlaceholder('Without a bar').and(page.locator(':focus')).waitFor()
  await mention.waitFor({ state: 'hidden' })
})

test('a press on the active tab scrolls its list to the top', async () => {
  const page = await open('widgets/Tabs')
  const tabs = page.getByRole('tab')
  // The second of them comes too soon, however slow the machine is.
  await tabs.evaluateAll(([first, second]) => {
    for (const tab of [second, first]) (tab as HTMLElement).click()
  })
  await page.getByRole('tab', { name: 'Dismissed', selected: true }).first().waitFor()
  await page.getByText('Scrolled to the top: ', { exact: true }).waitFor()
  await page.waitForTimeout(600)
  await tabs.nth(1).tap()
  await page.getByText('Scrolled to the top: Dismissed').waitFor()
})
