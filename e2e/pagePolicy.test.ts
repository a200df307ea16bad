/*
 * Runs one app for the tests here and checks from inside the browser what its pages refuse to
 * load, to run or to be framed by. Refusals reach the tests through the shared app.errors list, so
 * a test that provokes them has to take them out again.
 */
import assert from 'node:assert/strict'
import { after, before, test } from 'node:test'
import { type RunningApp, startApp } from './helpers/harness'
import { soon } from './helpers/soon'

const AWAY = 'http://elsewhere.test'

let app: RunningApp
before(async () => {
  app = await startApp()
})
after(() => app.close())

// The file itself is what a server without the header sends.
for (const path of ['/', '/index.html'])
  test(`the page at ${path} runs no foreign script and sends nothing away, and each try fails a test`, async () => {
    const page = await app.openPage({ path })
    await page.getByText('Welcome to Tovra').waitFor()
    assert.deepEqual(app.errors, [])
    await page.evaluate((address) => {
      document.body.insertAdjacentHTML(
        'beforeend',
        `<img src="${address}/a.png" onerror="ran = 1">`,
      )
      const script = document.createElement('script')
      script.text = 'ran = 1'
      document.body.append(script)
      fetch(address).catch(() => {})
    }, AWAY)
    // The image, its onerror handler, the inline script and the fetch give one refusal each, four
    // in all.
    await soon(async () => assert.equal(app.errors.length, 4))
    // Empties the list as it reads it, because the test of the next path starts by expecting no
    // errors.
    const refusals = app.errors
      .splice(0)
      .map((error) => /refuses (\S+) by (\S+)/.exec(error)?.slice(1).join(' '))
    assert.deepEqual(refusals.sort(), [
      `${AWAY}/ connect-src`,
      `${AWAY}/a.png img-src`,
      'inline script-src-attr',
      'inline script-src-elem',
    ])
    assert.equal(await page.evaluate(() => 'ran' in window), false)
  })

test('no other page can frame the app', async () => {
  const page = await app.openPage()
  const { origin } = new URL(page.url())
  for (const path of ['/', '/index.html']) {
    // Leaves the app's own page first, so that the frame gets a foreign parent.
    await page.goto('about:blank')
    await page.setContent(`<iframe src="${origin}${path}"></iframe>`)
    await soon(async () => assert.match(page.frames()[1]?.url() ?? '', /^chrome-error:/))
  }
})
