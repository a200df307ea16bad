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

async function pressWithControl(page: Page, key: 'b' | 'k'): Promise<void> {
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

test('in Firefox, what is typed behind a new link in notes is no part of it, and a key makes it bold', {
  skip,
}, async () => {
  const page = await openSignedIn(`/tasks/${taskId('autumn', 'Write the assembly instructions')}`)
  await find(page, 'tab', 'Notes').click()
  await find(page, 'button', 'Edit notes').click()
  const frame = await (await page.waitForSelector('iframe[title="Edit notes"]'))?.contentFrame()
  assert.ok(frame)
  await frame.waitForSelector('main:focus')
  await page.keyboard.type('see ')
  await pressWithControl(page, 'k')
  await frame.waitForSelector('input:focus')
  await page.keyboard.type('example.org')
  await page.keyboard.press('Enter')
  await page.keyboard.type(' ')
  await pressWithControl(page, 'b')
  await page.keyboard.type('end')
  const [link, bold, notes] = await Promise.all(
    ['main a', 'main b', 'main'].map((part) => frame.$eval(part, ({ textContent }) => textContent)),
  )
  assert.equal(link, 'example.org')
  assert.equal(bold, 'end')
  assert.match(notes ?? '', /see\sexample\.org\send/)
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
