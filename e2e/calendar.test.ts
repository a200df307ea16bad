import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import type { RunningService } from '../service'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { TestClient, update } from '../service/testing/TestClient'
import { getWeek } from '../src/ui/weeks/weeks'
import { putFinger, type Spot } from './finger'
import { PHONE, type RunningApp, startApp, TABLET, testApp } from './harness'

let running: RunningApp
const app = testApp(async () => {
  running = await startApp()
  return running
})

const getRange = (weeks: number) => {
  const { start, end } = getWeek(new Date(), weeks)
  return `${start.format('D MMM')} - ${end.format('D MMM')}`
}

const PATH = '/all-tasks/calendar'

const TASK = taskId('autumn', 'Order oak for the first thirty tables')

const findText = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true })

async function findSpot(page: Page, text: string): Promise<Spot> {
  const box = await findText(page, text).boundingBox()
  assert.ok(box, text)
  return { x: box.x + 20, y: box.y + box.height / 2 }
}

/** The day under which a task stands. */
async function findDay(page: Page, task: string): Promise<string | undefined> {
  const lines = (await page.getByTestId('days').innerText()).split('\n').map((line) => line.trim())
  const above = lines.slice(
    0,
    lines.findIndex((line) => line.endsWith(task)),
  )
  return above.findLast((line) =>
    /^(Overdue|Today|Tomorrow|Mon|Tue|Wed|Thu|Fri|Sat|Sun)$/.test(line),
  )
}

/** That time of a day, so many weeks from now. */
const getTime = (weeks: number, days: number) =>
  getWeek(new Date(), weeks).start.add(days, 'day').hour(15).minute(30)

test('a task goes to another day and another week while somebody renames it', async () => {
  const service = { port: Number(new URL(running.serviceUrl).port) } as RunningService
  const colleague = await TestClient.signIn(service, secondLogin.email)
  const change = (name: string, value: unknown) =>
    colleague.send(update('TASK', TASK, (patches) => patches.update(name, value)))
  await change('name', 'Order oak')
  await change('dueAt', { date: getTime(1, 1).toISOString(), hasTime: true })
  const page = await app.openSignedIn({ ...PHONE, path: PATH })
  const finger = await putFinger(page)
  await page.getByRole('button', { name: 'Next Week' }).click()
  const start = await findSpot(page, 'Order oak')
  const monday = await findSpot(page, 'Mon')
  await finger.hold(start)
  await finger.move({ x: start.x, y: start.y - 30 })
  await change('name', 'Order ash')
  await findText(page, 'Order ash').first().waitFor()
  await finger.move({ x: start.x, y: monday.y + 40 })
  await finger.lift()
  assert.equal(await findDay(page, 'Order ash'), 'Mon')

  await finger.hold(await findSpot(page, 'Order ash'))
  await finger.move({ x: 385, y: 400 }, 10)
  await page.getByRole('heading', { name: getRange(2) }).waitFor()
  await finger.move({ x: 200, y: 400 }, 10)
  // A busy machine may have turned on meanwhile.
  const shown = await page.getByRole('heading', { name: ' - ' }).innerText()
  // The days move when the row leaves one for another.
  for (const _step of [1, 2]) {
    const wednesday = await findSpot(page, 'Wed')
    await finger.move({ x: 200, y: wednesday.y + 50 }, 10)
  }
  await finger.lift()
  assert.equal(await findDay(page, 'Order ash'), 'Wed')

  const second = await app.openSignedIn({ ...TABLET, path: PATH })
  await second.getByRole('button', { name: 'Next Week' }).click()
  let weeks = 1
  while ((await second.getByRole('heading', { name: shown }).count()) === 0) {
    weeks += 1
    await second.getByRole('button', { name: getRange(weeks) }).click()
  }
  await findText(second, 'Order ash').waitFor()
  assert.equal(await findDay(second, 'Order ash'), 'Wed')
  const { body } = await colleague.call('GET', `/api/v2/tasks?taskIds[]=${TASK}`)
  assert.deepEqual(body.tasks[0].dueAt, { date: getTime(weeks, 2).toISOString(), hasTime: true })
})
