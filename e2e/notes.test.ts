/*
 * Checks the notes of tasks in a browser, in two settings. Tests with `app` sign in, open a task
 * and cover what depends on the service: who may edit, what is sent, and what becomes of the
 * writing when the connection, the data or the right to save is lost. Tests with `gallery` fill
 * stored HTML into a field, edit it and compare what the field holds afterwards. Shown notes and
 * editor are separate frames, reached through `preview` and `editor`. The last test puts the
 * entries of `attacks` through both frames and expects to hear nothing from them.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { FrameLocator, Page } from 'playwright-core'
import { taskId } from '../service/demo/taskId'
import { demoLogin, secondLogin } from '../service/demoLogin'
import { getPicture } from '../service/pictures/getPicture'
import { TestClient } from '../service/testing/TestClient'
import { PHONE, TABLET, testApp, testGallery } from './helpers/harness'
import { editButton, editor, notes, openNotes } from './helpers/notes'
import { waitUntilQuiet } from './helpers/quiet'
import { setPriyasRole } from './helpers/setPriyasRole'
import { soon } from './helpers/soon'
import { AWAY, attacks, RAN } from './notes/attacks'

/** The sheet of the editor opens at once. */
const CALM = { path: '/notes/Any notes', reducedMotion: 'reduce' } as const

const app = testApp()
const gallery = testGallery('notes')

const preview = (page: Page) => page.frameLocator('iframe[title="Notes"]')
const press = (frame: FrameLocator, name: string) =>
  frame.getByRole('button', { name, exact: true }).click()

/** Writes into the editor that has just come. Browsers ignore presses on a frame that has just moved. */
async function write(page: Page, text: string): Promise<void> {
  // An empty text types nothing, but the pause below still passes, which some callers need before
  // their next press.
  await notes(page).pressSequentially(text)
  await page.waitForTimeout(600)
}

async function openTask(name: string, options = {}): Promise<Page> {
  // The options come last, so a caller can add a device or a login, and could even replace the
  // path.
  const page = await app.openSignedIn({ path: `/tasks/${taskId('autumn', name)}`, ...options })
  await openNotes(page)
  return page
}

test('who edits notes keeps others off them, also without a connection', async () => {
  const task = 'Write the assembly instructions'
  const ellen = await openTask(task)
  const priya = await openTask(task, { ...TABLET, login: secondLogin })
  // Her button has to be there first. Otherwise its absence further down could just mean that her
  // page was still loading.
  await editButton(priya).waitFor()
  await editButton(ellen).click()
  await priya.getByText('Ellen Marsh is editing').waitFor()
  assert.equal(await editButton(priya).count(), 0)

  await app.cutService(ellen)
  await write(ellen, 'Two screws')
  await press(editor(ellen), 'Done')
  // The writer sees her text at once, although the service can't have received it yet.
  await preview(ellen).getByText('Two screws').waitFor()
  // The other page still has no button, so the notes stay reserved until the text has arrived.
  assert.equal(await editButton(priya).count(), 0)
  await app.restoreService(ellen)
  await preview(priya).getByText('Two screws').waitFor()

  // Now the roles are turned round, which shows that the first hold has ended.
  await editButton(priya).click()
  await ellen.getByText('Priya Nair is editing').waitFor()
})

test('whoever has changed nothing sends no notes', async () => {
  const page = await openTask('Sketch the reading chair')
  const sent: string[] = []
  page.on('request', (request) => {
    const body = request.postData()
    if (body?.includes('tinymceNotes"')) sent.push(body)
  })
  // The first round leaves empty notes as they are, the second writes, the third leaves the
  // written ones as they are. Only the second may send, hence one request in the end.
  for (const text of ['', 'Of oak', '']) {
    await editButton(page).click()
    await write(page, text)
    await press(editor(page), 'Done')
    await notes(page).waitFor({ state: 'detached' })
    // A request that starts late has to be counted in its own round, before the editor opens
    // again.
    await waitUntilQuiet(page)
  }
  assert.equal(sent.length, 1)
})

test('whoever presses beside the page of the notes goes on writing', async () => {
  const page = await openTask('Test how the sideboard doors wear', TABLET)
  await editButton(page).click()
  await write(page, 'Of ash')
  // The press lands beside the page of the notes. The next words must still go to the end of the
  // text, so focus and caret have to stay.
  await page.mouse.click(60, 400)
  await page.keyboard.type(' and oak')
  await editor(page).getByText('Of ash and oak').waitFor()
})

test('notes outlive a load of all data, also those of a task on a board that was never opened', async () => {
  const page = await openTask('Sketch the hall bench with a shoe rack')
  // A client that doesn't agree with the service loads everything anew.
  const json = { error: { code: 'BAD_REQUEST' } }
  // The page and the service may have different origins, and without this header the browser would
  // keep the refusal from the page's code.
  const refusal = { status: 400, headers: { 'access-control-allow-origin': '*' }, json }
  // Only the first sync is refused. The ones that follow reach the service, so the notes can be
  // saved in the end.
  await page.context().route(/\/v2\/sync$/, (route) => route.fulfill(refusal), { times: 1 })
  // Listening starts before the editor opens, since a quick load could otherwise be over before
  // anybody waits for it.
  const isLoaded = page.waitForResponse(/\/v2\/init/)
  await editButton(page).click()
  // The text is typed before the load is awaited, so the new data arrives while it is still
  // unsaved.
  await notes(page).pressSequentially('Oak')
  await isLoaded
  await waitUntilQuiet(page)
  await press(editor(page), 'Done')
  await preview(page).getByText('Oak').waitFor()
})

test('what is written outlives the right to save it', async () => {
  const page = await openTask('Coat hooks from offcuts', { login: secondLogin })
  // A second client changes the role through the service, while the page under test knows nothing
  // of it until it is told.
  const ellen = await TestClient.signIn(app.service, demoLogin.email)
  const allow = (group: 'READ_ONLY' | 'DEFAULT') => setPriyasRole(ellen, 'PROJECT', 'autumn', group)
  // Under the open editor no screen reader finds it.
  const button = page.locator('[role="button"][aria-label="Edit notes"]')
  await button.click()
  await write(page, 'Of oak')
  await allow('READ_ONLY')
  // The page has to know of the lost right before Done is pressed, or the notes might still be
  // saved.
  await button.waitFor({ state: 'detached' })
  await press(editor(page), 'Done')
  await page.getByRole('alertdialog', { name: 'Sorry' }).getByRole('button').click()
  // After the refusal the editor is still open with the text in it, so the same words can be saved
  // once the right is back.
  await notes(page).getByText('Of oak').waitFor()
  await allow('DEFAULT')
  await button.waitFor({ state: 'attached' })
  // Browsers ignore presses on a frame that has just moved.
  await page.waitForTimeout(600)
  await press(editor(page), 'Done')
  await preview(page).getByText('Of oak').waitFor()
})

test('pictures are sent however they come, and saving waits for them', async () => {
  const page = await openTask('Find a name for the collection')
  const isPicture = (url: URL) => url.pathname.endsWith('/froala-upload')
  await editButton(page).click()
  await write(page, 'Three of them')

  // One of the two uploads fails and the other goes through, so one picture has to stay in the
  // notes and one message has to appear.
  await page.context().route(isPicture, (route) => route.abort(), { times: 1 })
  await bring(page, 'paste', 2)
  await editor(page).getByText('could not be sent').waitFor()
  assert.equal(await notes(page).locator('img').count(), 1)

  let letGo = () => {}
  // From here on uploads wait for this promise, which keeps them unfinished until `letGo` is
  // called.
  const isFree = new Promise<void>((resolve) => {
    letGo = resolve
  })
  await page.context().route(isPicture, async (route) => {
    await isFree
    await route.continue()
  })
  await bring(page, 'paste')
  await bring(page, 'drop')
  // The chooser is awaited before the press that opens it, as the event could otherwise be missed.
  const chooser = page.waitForEvent('filechooser')
  await press(editor(page), 'Image')
  const buffer = getPicture('chair') as Buffer
  await (await chooser).setFiles({ name: 'chair.png', mimeType: 'image/png', buffer })
  // One picture is left from the first paste, and paste, drop and chooser add one each. The index
  // 3 is therefore the fourth.
  await notes(page).locator('img').nth(3).waitFor()
  // Everything is cut and put back while three uploads are still held, so their results have to
  // find pictures that have left the notes and returned.
  for (const keys of ['Control+A', 'Control+X', 'Control+V']) await notes(page).press(keys)
  await press(editor(page), 'Done')
  // Gives the editor time to close too early. It has to be open still, because the uploads aren't
  // done.
  await page.waitForTimeout(300)
  assert.equal(await notes(page).count(), 1)
  letGo()
  const pictures = preview(page).locator('img')
  await pictures.nth(3).waitFor()
  for (const picture of await pictures.all()) {
    // A saved picture has to point to the service, not to data that only this page holds.
    assert.match((await picture.getAttribute('src')) ?? '', /^http:.*\.png$/)
    // `decode` rejects if the picture can't be loaded, so an address that leads nowhere fails
    // here.
    await picture.evaluate((image) => (image as HTMLImageElement).decode())
  }
  await preview(page).getByText('Three of them').waitFor()

  // One that comes alone is a change, too.
  await editButton(page).click()
  await write(page, '')
  await bring(page, 'paste')
  // The question about discarding only comes if the picture counts as a change. Without it, the
  // next press would find no button and time out.
  await press(editor(page), 'Cancel')
  await page.getByRole('button', { name: 'Discard Changes' }).click()
})

/** Pastes or drops pictures, as a browser tells of it. */
async function bring(page: Page, how: 'paste' | 'drop', count = 1): Promise<void> {
  // What goes into `evaluate` has to be serialisable, so the bytes travel as text and become files
  // inside the frame.
  const picture = (getPicture('chair') as Buffer).toString('base64')
  await notes(page).evaluate(
    (element, given) => {
      const bytes = Uint8Array.from(atob(given.picture), (letter) => letter.charCodeAt(0))
      const data = new DataTransfer()
      for (let index = 0; index < given.count; index += 1) {
        data.items.add(new File([bytes], `${index}.png`, { type: 'image/png' }))
      }
      const { left, top } = element.getBoundingClientRect()
      const [clientX, clientY] = [left + 30, top + 30]
      const options = { bubbles: true, cancelable: true }
      // The browser itself inserts nothing for an event made by a script, so what appears in the
      // notes comes from the page's own handlers.
      element.dispatchEvent(
        given.how === 'paste'
          ? new ClipboardEvent('paste', { ...options, clipboardData: data })
          : new DragEvent('drop', { ...options, clientX, clientY, dataTransfer: data }),
      )
    },
    { how, picture, count },
  )
}

test('what is typed, composed, pasted and undone is saved as it should be', async () => {
  const page = await gallery.openPage(CALM)
  const field = page.getByLabel('HTML')
  const foreign =
    '<p class="x" data-a="1"><font color="red">Old</font> <x-y>odd</x-y></p><!-- b -->'
  await field.fill(foreign)
  // Runs one round of editing and returns the HTML that the field holds after it. The editor has
  // to be gone before the field is read, or the old value might come back. `write` starts with the
  // caret wherever the press on the notes put it, which is why most callers move it first.
  const edit = async (write: () => Promise<unknown>, open = editButton(page)) => {
    await open.click()
    await notes(page).click()
    await write()
    await press(editor(page), 'Done')
    await notes(page).waitFor({ state: 'detached' })
    return field.inputValue()
  }
  const key = (name: string) => page.keyboard.press(name)
  // Opening and closing alone must not tidy up stored markup: unknown elements, attributes and
  // comments come back character by character.
  assert.equal(await edit(() => Promise.resolve()), foreign)
  // Undoing the only change has to lead back to the stored markup as well, not to a tidied form of
  // it.
  const typed = await edit(async () => {
    await key('Control+a')
    await page.keyboard.type('x')
    await key('Control+z')
  })
  assert.equal(typed, foreign)

  await field.fill('')
  // This round opens the editor by a press on the shown notes instead of the button.
  const composed = await edit(async () => {
    const ime = await page.context().newCDPSession(page)
    const text = 'にほん'
    await ime.send('Input.imeSetComposition', { text, selectionStart: 3, selectionEnd: 3 })
    // Ends the choice of characters, not the editing.
    await key('Escape')
    await ime.send('Input.insertText', { text: '日本' })
  }, preview(page).getByRole('main'))
  assert.equal(composed, '<p>日本</p>')

  // From the end of a line on, also over the next one.
  await field.fill('<p>a</p><p>bc</p>')
  const replaced = await edit(async () => {
    const ime = await page.context().newCDPSession(page)
    await key('Control+Home')
    await key('End')
    // The first step selects the break between the paragraphs, the second the b. Replacing both
    // with xy joins a and c to one line, axyc.
    for (const _ of ['line', 'b']) await key('Shift+ArrowRight')
    // A composition that grows replaces its own earlier state, so x must not stay in front of xy.
    for (const text of ['x', 'xy']) {
      await ime.send('Input.imeSetComposition', { text, selectionStart: 2, selectionEnd: 2 })
    }
    await ime.send('Input.insertText', { text: 'xy' })
  })
  assert.equal(replaced, '<p>axyc</p>')

  await field.fill('')
  const link = await edit(async () => {
    await press(editor(page), 'Link')
    // The first entry is refused with a message and the field stays open. The second lacks only
    // the scheme, which the link gains while its words stay as typed.
    await page.keyboard.type('no address')
    await key('Enter')
    await editor(page).getByText('Enter a web address').waitFor()
    await key('Control+a')
    await page.keyboard.type('tovra.test/a')
    await key('Enter')
  })
  assert.equal(link, '<p><a href="https://tovra.test/a">tovra.test/a</a></p>')

  await field.fill('')
  const list = await edit(async () => {
    await press(editor(page), 'Bulleted list')
    await page.keyboard.type('a')
    await key('Enter')
    await key('Tab')
    await page.keyboard.type('b')
    // Heading is switched on and off again, which leaves b in a paragraph within its item. The
    // pasted list must still join the inner list as a second item instead of nesting deeper.
    for (const tool of ['Heading', 'Heading']) await press(editor(page), tool)
    await paste(page, '<ul><li>c</li></ul>')
  })
  assert.equal(list, '<ul><li>a<ul><li><p>b</p></li><li>c</li></ul></li></ul>')

  await field.fill('<p>a</p><p>b</p>')
  // The list is switched on for c and off for d, which gives bcd in one paragraph. Bold and italic
  // are then chosen without a selection, and have to survive the change to a numbered list until e
  // is typed.
  const listed = await edit(async () => {
    await key('Control+End')
    await press(editor(page), 'Bulleted list')
    await page.keyboard.type('c')
    await press(editor(page), 'Bulleted list')
    await page.keyboard.type('d')
    await key('Home')
    for (const tool of ['Bold', 'Italic', 'Numbered list']) await press(editor(page), tool)
    await page.keyboard.type('e')
  })
  assert.equal(listed, '<p>a</p><ol><li><b><i>e</i></b>bcd</li></ol>')

  const picture = '<img src="data:," width="9">'
  const row = `<td>a${picture}</td><td>word</td><td><br></td>`
  // The parser adds the `tbody` that is missing here, so the expected HTML has one.
  await field.fill(`<table><tr>${row}</tr></table><p>${picture}</p>`)
  // Each tool has to work on the line with the caret, within its own cell, and leave a picture in
  // that line where it is. In the first cell the list is switched on, off and on again as a
  // numbered one, so d still has to follow the picture.
  const beside = await edit(async () => {
    await key('Control+End')
    await press(editor(page), 'Bulleted list')
    await page.keyboard.type('c')
    for (const [index, tools, text] of [
      [1, ['Heading'], 's'],
      [2, ['Bulleted list'], 'b'],
      [0, ['Bulleted list', 'Bulleted list', 'Numbered list'], 'd'],
    ] as const) {
      await notes(page).getByRole('cell').nth(index).click()
      await key('End')
      for (const tool of tools) await press(editor(page), tool)
      await page.keyboard.type(text)
    }
  })
  const first = `<td><ol><li>a${picture}d</li></ol></td>`
  const cells = `${first}<td><h2>words</h2></td><td><ul><li>b</li></ul></td>`
  assert.equal(
    beside,
    `<table><tbody><tr>${cells}</tr></tbody></table><ul><li>${picture}c</li></ul>`,
  )

  // A command changes all selected lines and no others, and keeps their words apart and in their order.
  const tool = (name: string) => () => press(editor(page), name)
  const down = 'Shift+ArrowDown'
  const inner = '<ul><li>two</li><li>three</li></ul>'
  const [four, five] = ['<li>four</li>', '<p>five</p>']
  // Each row names the kind of list, the keys that select from the first line on, the change and
  // the HTML it should give. In the second, Shift+Tab on everything moves each item out by one
  // level: one and four become plain lines, while two and three go from the second level to the
  // first. In the fourth, one and two are indented and three isn't, so three keeps its depth and
  // ends up beside one.
  for (const [kind, keys, change, wanted] of [
    [
      'ul',
      [down, down, down, 'Shift+End'],
      tool('Bulleted list'),
      `<b>one</b><br>two<br>three<br>four<br>${five}`,
    ],
    ['ul', ['Control+a'], () => key('Shift+Tab'), `<b>one</b><br>${inner}four<br>${five}`],
    [
      'ol',
      [down, 'Shift+End'],
      tool('Numbered list'),
      `<ol><li><b>one</b><ol><li>two</li></ol><ul><li>three</li></ul></li>${four}</ol>${five}`,
    ],
    [
      'ul',
      [down, 'Shift+End'],
      tool('Increase indent'),
      `<ul><ul><li><b>one</b><ul><li>two</li></ul></li><li>three</li></ul>${four}</ul>${five}`,
    ],
    [
      'ul',
      ['ArrowDown', 'ArrowDown', 'ArrowDown', down],
      tool('Bulleted list'),
      `<ul><li><b>one</b>${inner}</li>${four}<li>five</li></ul>`,
    ],
    [
      'ol',
      [down, 'Shift+End'],
      tool('Heading'),
      `<ol><li><h2><b>one</b></h2><ul><li><h2>two</h2></li><li>three</li></ul></li>${four}</ol>${five}`,
    ],
  ] as const) {
    // The start is the same for all rows: one with two and three below it, then four, then five as
    // a paragraph behind the list.
    await field.fill(`<${kind}><li><b>one</b>${inner}</li>${four}</${kind}>${five}`)
    const changed = await edit(async () => {
      await key('Control+Home')
      for (const each of keys) await key(each)
      await change()
    })
    assert.equal(changed, wanted)
  }

  // Items whose words stand in paragraphs move too, and lists that are stored beside their items stay there.
  const stored = '<ul><li>a</li>b<ul><li>c</li></ul></ul>'
  // Here b and the inner list stand directly in the outer list, not in an item. Tab in the last
  // item changes the second list only.
  await field.fill(`${stored}<ul><li><p>d</p></li><li><p>e</p></li></ul>`)
  const moved = await edit(async () => {
    await key('Control+End')
    await key('Tab')
  })
  assert.equal(moved, `${stored}<ul><li><p>d</p><ul><li><p>e</p></li></ul></li></ul>`)

  await field.fill('<p><span style="mso-a:b">a</span></p><h2>Big <b>title</b></h2>')
  // Backspace at the start of the heading joins it to the paragraph, and undo and redo have to
  // arrive at the same result. A browser may wrap joined words in a styled span to keep their
  // look. The count allows only the span that was stored.
  const joined = await edit(async () => {
    await key('Control+End')
    await key('Home')
    await key('Backspace')
    await key('Control+z')
    await key('Control+Shift+z')
    assert.equal(await notes(page).locator('span[style]').count(), 1)
  })
  assert.equal(joined, '<p><span style="mso-a:b">a</span>Big <b>title</b></p>')

  // Words that have joined a heading may be made plain again.
  await field.fill('<h2>Title</h2><p>words</p>')
  // The heading is bold by itself, so Control+b on the joined words has to take weight away, which
  // needs a style of its own.
  const plain = await edit(async () => {
    await key('Control+End')
    await key('Home')
    await key('Backspace')
    await key('Shift+End')
    await key('Control+b')
  })
  assert.equal(plain, '<h2>Title<span style="font-weight: normal;">words</span></h2>')

  // Whoever goes on after a table doesn't write into its last cell.
  await field.fill('<p>a</p><p>b</p>')
  const below = await edit(async () => {
    await key('Control+Home')
    await key('End')
    // The line breaks and spaces between the tags must not turn into text or lines of their own.
    await paste(page, '<table>\n <tr>\n  <td>c</td>\n  <td></td>\n </tr>\n</table>')
    await page.keyboard.type('d')
  })
  const table = '<table><tbody><tr><td>c</td><td></td></tr></tbody></table>'
  assert.equal(below, `<p>a</p>${table}<p>d</p><p>b</p>`)

  // A list that is pasted beside a bold word divides the item there.
  await field.fill('<ul><li>a<b>b</b><i>c</i></li></ul>')
  const divided = await edit(async () => {
    // Two steps from the start lead past a and b, to the border between the bold and the italic
    // word. The item is divided there and the pasted one goes between the halves.
    for (const name of ['Control+Home', 'ArrowRight', 'ArrowRight']) await key(name)
    await paste(page, '<ul><li>d</li></ul>')
  })
  assert.equal(divided, '<ul><li>a<b>b</b></li><li>d</li><li><i>c</i></li></ul>')

  // Whoever has moved a word goes on behind it, and overwrites none.
  await field.fill('<p>one two three</p>')
  const swapped = await edit(async () => {
    await key('Control+Home')
    // One press for each character of the word, its space included. The same way the caret then
    // passes over the next word.
    for (const _ of 'one ') await key('Shift+ArrowRight')
    await key('Control+x')
    for (const _ of 'two ') await key('ArrowRight')
    await key('Control+v')
    await page.keyboard.type('new ')
  })
  // Browsers may store a space at the edge of a text as a non-breaking one, so both kinds count as
  // equal here.
  assert.equal(swapped.replaceAll('&nbsp;', ' '), '<p>two one new three</p>')

  await field.fill('')
  // Styles have to become plain elements, and paragraphs that only look like a list have to become
  // a real one. The mark typed afterwards belongs behind the link, not into it.
  const word = await edit(async () => {
    await paste(page, WORD)
    await page.keyboard.type('!')
  })
  assert.equal(
    word,
    '<p>A <b>bold</b> word</p><ul><li>one<ul><li>two</li></ul></li></ul><p><a href="https://a.test/">b</a>!</p>',
  )

  // Whoever pastes goes on behind it, and in the same line unless whole ones were copied.
  const endOfLine = '<br class="Apple-interchange-newline">'
  for (const [at, type, copied, wanted] of [
    ['ArrowRight', 'text/plain', 'x', '<p><b>ax!b</b></p><p>c</p>'],
    ['End', 'text/html', '<i>x </i>', '<p><b>ab</b><i>x !</i></p><p>c</p>'],
    ['End', 'text/html', `<p>x</p>${endOfLine}`, '<p><b>ab</b>x</p><p>!</p><p>c</p>'],
  ] as const) {
    // In the first case the plain x lands between two bold letters and becomes bold. In the
    // second, the mark goes on in the italics that were pasted. In the third, the trailing break
    // tells that a whole line was copied, so the mark starts a new one.
    await field.fill('<p><b>ab</b></p><p>c</p>')
    const pasted = await edit(async () => {
      for (const name of ['Control+Home', at]) await key(name)
      await paste(page, copied, type)
      await page.keyboard.type('!')
    })
    assert.equal(pasted, wanted)
  }

  // A chat keeps its lines and the names that one can press, and a cell of a spreadsheet is no table.
  for (const [copied, wanted] of [
    ['<div><button>Ann</button>: a</div>', '<p>Ann: a</p>'],
    ['<span style="white-space: pre-wrap">a\nb</span>', '<p>a<br>b</p>'],
    ['<div style="white-space: pre-wrap"><ul>\n<li>a</li>\n</ul></div>', '<ul><li>a</li></ul>'],
    ['<header>a</header><main>b\nc</main>', '<p>a</p><p>b\nc</p>'],
    ['<table><col><tr><td>a</td></tr></table>', '<p>a</p>'],
  ] as const) {
    await field.fill('')
    // A line break in the source counts as a new line only where `white-space` keeps it, as in the
    // second case. In the fourth it stays mere space, and between the items of a list it
    // disappears.
    assert.equal(await edit(() => paste(page, copied)), wanted)
  }

  // Lines of plain text stay in their cell, and are undone alone.
  await field.fill('<p>a</p><table><tr><td>b</td><td>c</td></tr></table><p>d</p>')
  const inCell = await edit(async () => {
    await notes(page).getByRole('cell', { name: 'b' }).click()
    await key('Home')
    await page.keyboard.type('new')
    // The first paste turns new into "new one", a break and "two" before the b. Undo takes back
    // the second paste alone, not the first or the typed word.
    for (const _ of ['once', 'again']) await paste(page, ' one\ntwo', 'text/plain')
    await press(editor(page), 'Undo')
  })
  const cell = '<td>new one<br>twob</td>'
  assert.equal(inCell, `<p>a</p><table><tbody><tr>${cell}<td>c</td></tr></tbody></table><p>d</p>`)
})

/**
 * Mimics what a word processor copies: list items are paragraphs whose depth stands in `mso-list`,
 * as level1 and level2, and whose bullets are ordinary text in a span marked Ignore. Those bullets
 * must not reach the notes.
 */
const WORD = `<html><head><style>p {color: red}</style></head><body><!--StartFragment-->
<p class="MsoNormal" style="color:white">A <span style="font-weight:700">bold</span> word</p>
<p class="MsoListParagraph" style="mso-list:l0 level1 lfo1"><span style="mso-list:Ignore">·<span>&nbsp;</span></span>one</p>
<p class="MsoListParagraph" style="mso-list:l0 level2 lfo1"><span style="mso-list:Ignore">o<span>&nbsp;</span></span>two</p>
<div onclick="a()"><a href="https://a.test/" style="color:red">b</a></div><!--EndFragment--></body></html>`

const paste = (page: Page, text: string, type = 'text/html') =>
  notes(page).evaluate(
    (element, copied) => {
      const data = new DataTransfer()
      // Only one type is offered, so a paste of plain text has no HTML to fall back on.
      data.setData(copied.type, copied.text)
      const options = { bubbles: true, cancelable: true, clipboardData: data }
      element.dispatchEvent(new ClipboardEvent('paste', options))
    },
    { text, type },
  )

test('the line that is written stays in view when the phone is turned', async () => {
  const { width, height } = PHONE.viewport
  // A paragraph of many lines is higher than the page.
  for (const newLine of ['Enter', 'Shift+Enter']) {
    const page = await gallery.openPage(CALM)
    await editButton(page).click()
    await notes(page).press('Control+End')
    for (let line = 0; line < 30; line += 1) await page.keyboard.press(newLine)
    // Bold gives these words an element of their own, whose box can be measured even when all
    // lines share one paragraph. The full stop after it is plain, so the caret has left the bold
    // words.
    await page.keyboard.press('Control+b')
    await write(page, 'The last one')
    await page.keyboard.press('Control+b')
    await write(page, '.')
    // Width and height change places, so `width` is the height of the turned page and the limit
    // for the lower edge of the line.
    await page.setViewportSize({ width: height, height: width })
    await soon(async () => {
      const box = await notes(page).getByText('The last one', { exact: true }).boundingBox()
      assert.ok(box && box.y > 100 && box.y + box.height <= width, JSON.stringify(box))
    })
    await page.close()
  }
})

test('hostile notes do nothing, neither shown nor edited', async () => {
  const page = await gallery.openPage(CALM)
  // This has to come first, because its reload would drop the message listener that the next call
  // sets up.
  await withoutPolicy(page)
  const heard = await listenForAttacks(page)
  // Where nothing protects the page, an attack is heard of.
  await page.evaluate((script) => {
    const frame = document.createElement('iframe')
    frame.srcdoc = `<script>${script}</script>`
    document.body.append(frame)
  }, RAN)
  // Shows that a script that runs is really heard. Without this, the empty lists below could also
  // mean that nobody listens.
  while (heard.length === 0) await page.waitForTimeout(20)
  // Empties the array that the listeners fill. A new array would never hear from them.
  heard.length = 0

  for (const [name, attack] of Object.entries(attacks)) {
    // The name stands in front of the markup, so waiting for it makes sure that a frame shows this
    // entry and not the one before.
    await page.getByLabel('HTML').fill(`<p>${name}</p>${attack}`)
    await preview(page).getByText(name, { exact: true }).waitFor()
    await clickAll(page)
    await editButton(page).click()
    await notes(page).getByText(name, { exact: true }).waitFor()
    await clickAll(page)
    // Nothing lies over the button, once the sheet has come to rest.
    const sheet = await page.locator('iframe[title="Edit notes"]').elementHandle()
    await sheet?.waitForElementState('stable')
    // An ordinary press, which Playwright doesn't carry out while something else covers the
    // button. Markup that hides or covers it therefore fails here.
    await press(editor(page), 'Cancel')
    await notes(page).waitFor({ state: 'detached' })
    // The name stands on both sides so that a failure tells which entry was heard.
    assert.deepEqual([name, heard], [name, []])
  }
})

/** As on phones, where the notes have only their own policy. */
async function withoutPolicy(page: Page): Promise<void> {
  await page.context().route(page.url(), async (route) => {
    const response = await route.fetch()
    // Takes out one header and passes the others on unchanged.
    const { 'content-security-policy': _, ...headers } = response.headers()
    await route.fulfill({ response, headers })
  })
  // A policy applies from the load of a page on, so the page has to load again through the route.
  await page.reload()
}

/** What runs, or what leaves the notes. Pictures may come from everywhere. */
async function listenForAttacks(page: Page): Promise<string[]> {
  const heard: string[] = []
  // Carries calls from the page into the array of the test, and stays in place across loads.
  await page.exposeFunction('hear', (data: string) => heard.push(data))
  await page.evaluate(() => {
    const hear = Reflect.get(window, 'hear') as (data: string) => void
    addEventListener('message', ({ data }) => hear(String(data)))
  })
  await page.context().route(`${AWAY}**`, (route) => {
    if (route.request().resourceType() !== 'image') heard.push(route.request().resourceType())
    // The answer is made up here, so no request to that address goes out.
    return route.fulfill({ body: '' })
  })
  page.on('popup', () => heard.push('window'))
  return heard
}

/** Presses everything in the notes that are shown or edited, but for what may lead out. */
async function clickAll(page: Page): Promise<void> {
  for (const frame of page.frames()) {
    await frame.evaluate(() => {
      if (window === top) return
      // Ordinary web links are left out, as they may lead away by right. Links with other schemes
      // are pressed.
      for (const element of document.querySelectorAll('.notes :not(a[href^="http"])')) {
        // The event goes straight to the element, so hidden or covered ones are reached, too.
        element.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }))
      }
    })
  }
}
