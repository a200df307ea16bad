import assert from 'node:assert/strict'
import { existsSync } from 'node:fs'
import { after, before, test } from 'node:test'
import puppeteer, { type Browser, type Page } from 'puppeteer-core'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { demoLogin } from '../service/demoLogin'
import { type RunningApp, startApp } from './helpers/harness'
import { soon } from './helpers/soon'

/** Where Debian has it. Others may name theirs. */
const executablePath = process.env.FIREFOX || '/usr/bin/firefox-esr'
const skip = existsSync(executablePath) ? false : 'there is no Firefox'

/** Only what hangs takes so long, also on a busy machine. */
const HANGING = 90_000

/** A little longer than a long press. */
const HOLDING = 700

let app: RunningApp
let browser: Browser

before(async () => {
  if (skip) return
  app = await startApp()
  browser = await puppeteer.launch({ browser: 'firefox', executablePath })
})
after(async () => {
  await browser?.close()
  await app?.close()
})

const find = (page: Page, role: string, name: string) =>
  page.locator(`::-p-aria([name="${name}"][role="${role}"])`)

async function pressWithControl(page: Page, key: 'b' | 'c' | 'k' | 'v'): Promise<void> {
  await page.keyboard.down('Control')
  await page.keyboard.press(key)
  await page.keyboard.up('Control')
}

async function openSignedIn(path: string): Promise<Page> {
  const page = await (await browser.createBrowserContext()).newPage()
  page.setDefaultTimeout(HANGING)
  await page.setViewport({ width: 1440, height: 900 })
  await page.goto(app.url)
  await find(page, 'button', 'Log In').click()
  await find(page, 'button', 'LOG IN WITH EMAIL').click()
  await find(page, 'textbox', 'Email Address').click()
  await page.keyboard.type(demoLogin.email)
  await page.keyboard.press('Tab')
  await page.keyboard.type(demoLogin.password)
  await page.keyboard.press('Enter')
  await find(page, 'heading', 'Home').wait()
  await page.goto(app.url + path)
  return page
}

test('in Firefox, notes begin with a list, and what is deleted takes nothing else along', {
  skip,
}, async () => {
  const page = await openSignedIn(`/tasks/${taskId('autumn', 'Write the assembly instructions')}`)
  await find(page, 'tab', 'Notes').click()
  const findFrame = async (title: string) =>
    (await (await page.waitForSelector(`iframe[title="${title}"]`))?.contentFrame()) ??
    assert.fail(title)
  await (await findFrame('Notes')).locator('.writable').click()
  const frame = await findFrame('Edit notes')
  await frame.waitForSelector('.notes:focus')
  const press = (tool: string) =>
    frame.$eval(`[aria-label="${tool}"]`, (button) => (button as HTMLElement).click())
  await press('Bulleted list')
  await page.keyboard.type('one\ntwo\n')
  await page.keyboard.press('Backspace')
  await page.keyboard.type(', three\n\nsee ')
  await pressWithControl(page, 'k')
  await frame.waitForSelector('input:focus')
  await page.keyboard.type('example.org\n or ')
  await pressWithControl(page, 'b')
  await page.keyboard.type('ask')
  const html = () => frame.$eval('.notes', (notes) => notes.innerHTML.replace(/&nbsp;/g, ' '))
  const last = 'see <a href="https://example.org">example.org</a> or <b>ask</b>'
  assert.equal(await html(), `<ul><li>one</li><li>two, three</li></ul><p>${last}</p>`)
  await page.keyboard.press('Home')
  await page.keyboard.press('Backspace')
  assert.equal(await html(), `<ul><li>one</li><li>two, three${last}</li></ul>`)

  // A line goes as a whole, and an empty one from behind: the list below stays one.
  const list = '<ul><li>x <b>y</b></li><li>z</li></ul>'
  for (const [line, start] of [
    ['<p>a</p>', 'p'],
    ['<p><br></p>', 'li'],
  ]) {
    const select = (notes: Element, written: string, from = '') => {
      notes.innerHTML = written
      const [begin, end] = [from, 'li'].map((name) => notes.querySelector(name) ?? notes)
      if (begin && end) getSelection()?.setBaseAndExtent(begin, 0, end, 0)
    }
    await frame.$eval('.notes', select, line + list, start)
    await page.keyboard.press('Backspace')
    assert.equal(await html(), list)
  }

  // Words take the place of the second line and of what the third begins with, also of an empty line.
  for (const [written, wanted] of [
    ['<ul><li>a</li><li>b</li><li>c</li></ul>', '<ul><li>a</li><li>new</li></ul>'],
    ['<ul><li>a</li><li><br></li><li>c</li></ul>', '<ul><li>a</li><li>new</li></ul>'],
    ['<p>a</p><p>b</p><ul><li>c</li><li>d</li></ul>', '<p>a</p><p>new</p><ul><li>d</li></ul>'],
    [
      '<ul><li>a</li><li>b</li></ul><p>c<b>d</b> e</p>',
      '<ul><li>a</li><li>new<b>d</b> e</li></ul>',
    ],
  ] as const) {
    await frame.$eval(
      '.notes',
      (notes, html) => {
        notes.innerHTML = html
        const [, first, last] = notes.querySelectorAll('li, p')
        if (first && last) getSelection()?.setBaseAndExtent(first, 0, last, 1)
      },
      written,
    )
    await page.keyboard.type('new')
    assert.equal(await html(), wanted)
  }

  // Whoever makes a line a list, or chooses a look, writes on where they are, and lines still break at each space.
  // The caret is "|".
  const listed = (line: string) => `<ul><li>${line}</li></ul>`
  const inCell = (cell: string) =>
    `<table><tbody><tr><td>a</td><td>${cell}</td></tr></tbody></table>`
  const link = '<a href="#">it</a>'
  const image = '<img src="data:,">'
  for (const [written, tool, wanted] of [
    [`<p>see ${link}|</p>`, 'Bulleted list', listed(`see ${link}new word`)],
    [`<p>|${image} see</p>`, 'Bulleted list', listed(`new word${image} see`)],
    ['<p>a<br>|<br>b</p>', 'Bulleted list', `<p>a<br></p>${listed('new word')}<p>b</p>`],
    [inCell('a<br>|<br>'), 'Bulleted list', inCell(`a<br>${listed('new word')}`)],
    [`<p>see ${link}| now</p>`, 'Bold', `<p>see ${link}<b>new word</b> now</p>`],
    ['<p>see <a href="#">it|</a> now</p>', 'Bold', `<p>see ${link}<b>new word</b> now</p>`],
    ['<p>a|<br>\nb</p>', null, '<p>anew word<br>\nb</p>'],
  ] as const) {
    await frame.$eval(
      '.notes',
      (notes, html) => {
        notes.innerHTML = html.replace('|', '<wbr>')
        const caret = notes.querySelector('wbr')
        const word = caret?.previousSibling
        if (caret) getSelection()?.selectAllChildren(caret)
        caret?.remove()
        if (word instanceof Text) getSelection()?.collapse(word, word.length)
      },
      written,
    )
    if (tool) await press(tool)
    await page.keyboard.type('new word')
    assert.equal(await frame.$eval('.notes', (notes) => notes.innerHTML), wanted)
  }

  // Whoever writes over a word in a look of its own, or deletes it first, keeps the spaces beside it.
  for (const keys of [[], ['Backspace']] as const) {
    await frame.$eval('.notes', (notes) => {
      notes.innerHTML = '<p>see <b>it</b> now</p>'
      const word = notes.querySelector('b')?.firstChild
      if (word) getSelection()?.selectAllChildren(word.parentNode ?? word)
    })
    for (const key of keys) await page.keyboard.press(key)
    await page.keyboard.type('that')
    assert.equal(await html(), '<p>see <b>that</b> now</p>')
  }

  // Copied items come back as a list where there is none, and can be undone.
  await frame.$eval('.notes', (notes) => {
    notes.innerHTML = '<ol><li>a</li><li>b</li><li>c</li></ol><p>d</p>'
    const [first, last] = notes.querySelectorAll('li')
    if (first?.firstChild && last?.firstChild) {
      getSelection()?.setBaseAndExtent(first.firstChild, 0, last.firstChild, 1)
    }
  })
  await pressWithControl(page, 'c')
  await frame.$eval('.notes', (notes) =>
    getSelection()?.selectAllChildren(notes.lastChild ?? notes),
  )
  await page.keyboard.press('End')
  await pressWithControl(page, 'v')
  await page.keyboard.type('new')
  const numbered = '<ol><li>a</li><li>b</li><li>c</li></ol><p>d</p>'
  assert.equal(await html(), `${numbered}<ol><li>a</li><li>bnew</li></ol>`)
  for (const tool of ['Undo', 'Undo']) await press(tool)
  assert.equal(await html(), numbered)

  // Below a table that is pasted, a new line begins.
  const table = '<table><tbody><tr><td>b</td><td>c</td></tr></tbody></table>'
  await frame.$eval(
    '.notes',
    (notes, data) => {
      notes.innerHTML = '<p>a</p><p>d</p>'
      getSelection()?.collapse(notes.firstChild?.firstChild ?? notes, 1)
      const pasted = { data, dataType: 'text/html', bubbles: true, cancelable: true }
      notes.dispatchEvent(new ClipboardEvent('paste', pasted))
    },
    table,
  )
  await page.keyboard.type('new')
  assert.equal(await html(), `<p>a</p>${table}<p>new</p><p>d</p>`)

  await frame.$eval('.notes', (notes) => {
    notes.innerHTML = '<ul><li>a</li><li>b</li><li>c</li></ul>'
    const [first, last] = notes.querySelectorAll('li')
    if (first && last) getSelection()?.setBaseAndExtent(first, 0, last, 1)
  })
  await press('Heading')
  assert.equal(await html(), '<ul><li><h2>a</h2></li><li><h2>b</h2></li><li>c</li></ul>')
  await press('Undo')
  assert.equal(await html(), '<ul><li>a</li><li>b</li><li>c</li></ul>')

  // Of inner lists, the next items stay, words come in place, and items that leave them keep their lines.
  const selectItems = async (from: number, to: number) =>
    frame.$eval(
      '.notes',
      (notes, ...ends) => {
        notes.innerHTML =
          '<ul><li>a</li><ul><li>b</li><ul><li>c</li></ul><li>d</li></ul><li>e</li></ul>'
        const [first, last] = ends.map((index) => notes.querySelectorAll('li')[index])
        if (first && last) getSelection()?.setBaseAndExtent(first, 0, last, 1)
      },
      from,
      to,
    )
  for (const [from, to, wanted] of [
    [0, 2, '<ul><li>new</li><ul><li>d</li></ul><li>e</li></ul>'],
    [2, 3, '<ul><li>a</li><ul><li>b</li><ul><li>new</li></ul><li><br></li></ul><li>e</li></ul>'],
  ] as const) {
    await selectItems(from, to)
    await page.keyboard.type('new')
    assert.equal(await html(), wanted)
  }
  await frame.$eval('.notes', (notes) => {
    notes.innerHTML = '<p>a</p><ul><li>b</li><ul><li>cd</li></ul><li>e</li></ul>'
    const [first, last] = [notes.querySelector('p'), notes.querySelector('ul ul li')]
    if (first && last?.firstChild) getSelection()?.setBaseAndExtent(first, 1, last.firstChild, 1)
  })
  await page.keyboard.press('Backspace')
  assert.equal(await html(), '<p>ad</p><ul><li>e</li></ul>')
  await selectItems(2, 4)
  await press('Bulleted list')
  assert.equal(await html(), '<ul><li>a</li><ul><li>b</li></ul></ul>c<br>d<br>e<br>')

  // Words take the place of what is selected down into an inner list, and undoing brings each back to its line.
  for (const [written, wanted] of [
    [
      '<ul><li>a</li><li>b</li><ul><li>c <b>d</b></li></ul></ul>',
      '<ul><li>anew <b>d</b></li></ul>',
    ],
    ['<p>a<br>b</p>', '<p>a<br>new</p>'],
  ] as const) {
    await frame.$eval(
      '.notes',
      (notes, html) => {
        notes.innerHTML = html
        const [first, last] = [notes.querySelector('li'), notes.querySelector('ul ul li')]
        const [start, end] = [first?.firstChild, last?.firstChild]
        const line = notes.querySelector('br')?.nextSibling
        if (start && end) getSelection()?.setBaseAndExtent(start, 1, end, 1)
        else if (line) getSelection()?.setBaseAndExtent(line, 0, line, 1)
      },
      written,
    )
    await page.keyboard.type('new')
    assert.equal(await html(), wanted)
    for (let step = 0; step < 6 && (await html()) !== written; step += 1) await press('Undo')
    assert.equal(await html(), written)
  }

  // An item joins the inner list above it, from either side.
  for (const [item, letter, key] of [
    [2, 0, 'Backspace'],
    [1, 1, 'Delete'],
  ] as const) {
    await frame.$eval(
      '.notes',
      (notes, index, at) => {
        notes.innerHTML = '<ul><li>a</li><ul><li>b</li></ul><li>c <b>d</b></li></ul>'
        const word = notes.querySelectorAll('li')[index]?.firstChild
        if (word) getSelection()?.collapse(word, at)
      },
      item,
      letter,
    )
    await page.keyboard.press(key)
    await page.keyboard.type('new')
    assert.equal(await html(), '<ul><li>a</li><ul><li>bnewc <b>d</b></li></ul></ul>')
  }

  // Whoever selects whole lines by the arrow keys stops before the next one.
  await frame.$eval('.notes', (notes) => {
    notes.innerHTML = '<p>a</p><ul><li>b</li><ul><li>c</li></ul></ul><p>d</p>'
    const [first, last] = [notes.firstChild?.firstChild, notes.lastChild?.firstChild]
    if (first && last) getSelection()?.setBaseAndExtent(first, 1, last, 0)
  })
  await press('Bulleted list')
  assert.equal(await html(), '<p>a</p>b<br>c<br><p>d</p>')
})

test('in Firefox, a new line of a sticky note outlives its only letter', { skip }, async () => {
  const page = await openSignedIn(`/whiteboards/${documentId('window')}`)
  await page.locator('::-p-aria(The reading chair)').click()
  await find(page, 'button', 'Edit').click()
  const field = await page.waitForSelector('[contenteditable]:focus')
  for (const key of ['End', 'Enter', 'a', 'Backspace'] as const) await page.keyboard.press(key)
  await page.keyboard.type('by the fire')
  const text = await field?.evaluate((element) => element.textContent)
  assert.equal(text, 'The reading chair\nby the fire')
})

test('in Firefox, a card is moved to another column', { skip }, async () => {
  const page = await openSignedIn(`/projects/${documentId('autumn')}`)
  const findCard = async (name: string) => {
    const card = await page.waitForSelector(`::-p-aria([name="${name}"][role="checkbox"])`)
    const { x, y, height } = (await card?.boundingBox()) ?? assert.fail(name)
    return { x: x + 90, y: y + height / 2 }
  }
  const [name, other] = ['Write the assembly instructions', 'Choose the pictures for the catalogue']
  const [from, to] = [await findCard(name), await findCard(other)]
  await page.mouse.move(from.x, from.y)
  await page.mouse.down()
  // By the page's own clock, which is late on a busy machine.
  await page.evaluate((time) => new Promise((resolve) => setTimeout(resolve, time)), HOLDING)
  await page.mouse.move(to.x, to.y - 12, { steps: 20 })
  await page.mouse.up()
  await soon(async () => assert.equal((await findCard(name)).x, (await findCard(other)).x))
})
