/*
 * Measures how much work the page does for two common events, opening a task and receiving a
 * change from somebody else. The first test counts the frames until the title is there and
 * compares the script time with that of opening the settings, so the limit is a ratio and depends
 * less on the speed of the machine. The second collects the areas that are redrawn after a change
 * and limits their common height. Both let the page come to rest before they measure, since
 * leftover work would be counted too.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { TestClient, update } from '../service/testing/TestClient'
import { testApp } from './helpers/harness'
import { waitUntilQuiet } from './helpers/quiet'
import { takeRedraws, watchRedraws } from './helpers/redraws'
import { measureWork } from './helpers/scriptTime'
import { slowDown } from './helpers/slowDown'
import { soon } from './helpers/soon'

const app = testApp()

/** Planned for now. */
const NAMES = ['Order oak for the first thirty tables', 'Call the dentist'] as const

const findTitle = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true, level: 1 })

const goBack = async (page: Page) => {
  await page.goBack()
  await waitUntilQuiet(page)
}

/** How many pictures the page shows from a press until it has a title. */
const countFrames = (page: Page, title: string): Promise<() => Promise<number>> =>
  page
    .evaluateHandle((name) => {
      const count = new Promise<number>((resolve) => {
        const start = () => {
          let frames = 0
          const look = () => {
            // The first frame after the press counts as one, so a title that is there by then
            // gives 1.
            frames += 1
            const isThere = [...document.querySelectorAll('h1')].some(
              (each) => each.textContent === name && each.checkVisibility(),
            )
            if (isThere) resolve(frames)
            else requestAnimationFrame(look)
          }
          requestAnimationFrame(look)
        }
        // Listening in the capture phase starts the count before the handlers of the pressed
        // button run, and once keeps later clicks out of it.
        window.addEventListener('click', start, { capture: true, once: true })
      })
      // The promise is wrapped in an object because evaluateHandle would wait for a bare one, and
      // the click it depends on comes only after this has returned.
      return { count }
    }, title)
    .then((handle) => () => handle.evaluate(({ count }) => count))

test('a task opens at once', async (t) => {
  const page = await app.openSignedIn({ path: '/all-tasks/my-planner' })
  const [first, second] = NAMES
  const open = (name: string) => page.getByRole('button', { name, exact: true }).first().click()
  // The code of both screens comes first.
  await open(first)
  await findTitle(page, first).waitFor()
  await waitUntilQuiet(page)
  await goBack(page)

  // The counter has to be in place before the press; the function it gives back waits for the
  // result.
  const frames = await countFrames(page, second)
  await open(second)
  const count = await frames()
  await waitUntilQuiet(page)
  await goBack(page)

  // The page is slowed down only now, so the frames above were counted at full speed.
  await slowDown(page)
  const task = await measureWork(
    page,
    async () => {
      await open(second)
      await findTitle(page, second).waitFor()
      await page.getByText('Add a tag').or(page.getByPlaceholder('Add a tag')).first().waitFor()
      await page.waitForTimeout(700)
    },
    'ScriptDuration',
  )
  await page.goto(new URL('/', page.url()).href)
  await page.getByRole('button', { name: 'Menu' }).waitFor()
  const openSettings = async () => {
    await page.getByRole('button', { name: 'Menu' }).click()
    await waitUntilQuiet(page)
    const link = page.getByRole('button', { name: 'Settings', exact: true })
    const time = await measureWork(
      page,
      async () => {
        await link.click()
        await findTitle(page, 'Settings').waitFor()
        await page.waitForTimeout(700)
      },
      'ScriptDuration',
    )
    await goBack(page)
    return time
  }
  // The first round only loads what the settings need, and its time is thrown away. The task
  // screen was warmed up in the same way, so the ratio compares like with like.
  await openSettings()
  const settings = await openSettings()
  t.diagnostic(
    `title after ${count} frames; first tab ${Math.round(task)} ms of scripts, settings ${Math.round(settings)} ms: ${(task / settings).toFixed(1)}`,
  )
  assert.ok(count <= 2, `${count} frames`)
  // The aim is 3; a busy machine needs some room.
  assert.ok(task / settings < 8, `${task} against ${settings}`)
})

test('a change from outside draws one row again', async () => {
  const priya = await TestClient.signIn(app.service, secondLogin.email)
  const id = taskId('autumn', NAMES[0])
  const page = await app.openSignedIn({ path: `/tasks/${id}` })
  await watchRedraws(page.context())
  await page.reload()
  const high = page.getByRole('radio', { name: 'Important', exact: true }).first()
  await high.waitFor()
  // What the service has sent since the last start is still to come.
  await page.waitForTimeout(2000)
  await waitUntilQuiet(page)
  // Takes away what has been drawn so far, so that what follows comes from the change alone.
  await takeRedraws(page)
  await priya.send(update('TASK', id, (patches) => patches.update('importance', 'VHIGH')))
  const rows = await soon(async () => {
    const first = await takeRedraws(page)
    assert.ok(first.length > 0, 'nothing is drawn')
    return first
  })
  await waitUntilQuiet(page)
  // The first batch may be only the beginning, so what is drawn until the page is quiet is added
  // to it.
  rows.push(...(await takeRedraws(page)))
  // The span runs from the highest edge to the lowest over all the areas together. Two of 40
  // pixels at 100 and at 300 make 240 and fail, though each alone is small enough.
  const [top, bottom] = [
    Math.min(...rows.map((row) => row.top)),
    Math.max(...rows.map((row) => row.bottom)),
  ]
  assert.ok(bottom - top <= 60, JSON.stringify(rows))
})
