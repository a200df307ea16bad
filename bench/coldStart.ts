import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import type { Page } from 'playwright-core'
import { PHONE, type RunningApp, startApp } from '../e2e/helpers/harness'
import { localSettings } from '../scripts/localSettings'
import { need } from '../scripts/runCommand'
import { serveWebApp } from '../scripts/serveWebApp'
import { buildWebApp } from '../scripts/webApp'
import type { Print } from './browser'
import { createPayload } from './entities'
import { median } from './measure'

const ROUNDS = 3
const RUNS = 9
const ENTITIES = 20_000
const ONE_LINE = '.cache/oneLine'
const HOME_TEXT = 'My Planner'

interface Teller {
  tellShown: (time: number) => void
}

/** Runs in the page before anything else: tells when the text is there and drawn. */
function watchText(text: string): void {
  const look = () => {
    if (!document.body?.textContent?.includes(text)) return requestAnimationFrame(look)
    requestAnimationFrame(() => {
      setTimeout(() => (window as unknown as Teller).tellShown(performance.now()))
    })
  }
  requestAnimationFrame(look)
}

/** Loads the page, and gives the time from asking for it to the drawn text. */
type Load = () => Promise<number>

async function prepare(page: Page, url: string, text: string): Promise<Load> {
  let takeTime = (_: number) => {}
  // Whoever asks the page instead makes it load the code for that, in the middle of its start.
  await page.exposeFunction('tellShown', (time: number) => takeTime(time))
  await page.addInitScript(watchText, text)
  await page.goto('about:blank')
  return async () => {
    const shown = new Promise<number>((resolve) => {
      takeTime = resolve
    })
    await page.goto(url)
    const time = await shown
    // The page writes a little after its start.
    await page.waitForTimeout(500)
    // Closing it would count with the next load.
    await page.goto('about:blank')
    return time
  }
}

async function prepareHome(app: RunningApp, entities: number): Promise<Load> {
  const page = await app.openSignedIn({ ...PHONE, path: '/settings' })
  if (entities > 0) await addEntities(page, entities)
  await page.goto(app.url)
  await page.getByText(HOME_TEXT).first().waitFor()
  await page.waitForTimeout(3000)
  await page.unrouteAll()
  await cutService(page, app.serviceUrl)
  return prepare(page, app.url, HOME_TEXT)
}

/** The median times of loads, in several rounds: a machine is often slower for a while. */
async function measureInTurns(loads: readonly Load[]): Promise<number[]> {
  const times = loads.map((): number[] => [])
  for (let round = 0; round < ROUNDS; round += 1) {
    for (const [at, load] of loads.entries()) {
      for (let run = 0; run < RUNS; run += 1) times[at]?.push(await load())
    }
  }
  return times.map(median)
}

/** Interception by the harness would slow down every request, and keep nothing in the cache. */
async function cutService(page: Page, serviceUrl: string): Promise<void> {
  const session = await page.context().newCDPSession(page)
  await session.send('Network.enable')
  await session.send('Network.setBlockedURLs', { urls: [`${serviceUrl}/*`] })
}

/** The next load brings so many more, as if the user had them. */
async function addEntities(page: Page, count: number): Promise<void> {
  const payload = createPayload(count)
  await page.route('**/v2/init**', async (route) => {
    const answer = await route.fetch()
    const body = (await answer.json()) as Record<string, unknown>
    for (const [list, added] of Object.entries(payload)) {
      const own = body[list]
      body[list] = Array.isArray(own) ? [...own, ...added] : added
    }
    await route.fulfill({ response: answer, json: body })
  })
  await page.evaluate('indexedDB.deleteDatabase("files")')
}

/** The code that the page names: what a browser fetches before it can show anything, as servers pack it. */
function measureDownload(folder: string): number {
  const page = readFileSync(join(folder, 'index.html'), 'utf8')
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, path = '']) => path)
  const sizes = scripts.map((path) => gzipSync(readFileSync(join(folder, path))).length)
  return Math.round(sizes.reduce((sum, size) => sum + size, 0) / 1024)
}

/**
 * How long a signed-in user waits for the home screen, without a network, against a page of the same
 * toolkit that draws one line of text. Aims: at most 2 times with the demo team, 4 times with 20,000
 * entities; a first load of at most 691 KB.
 */
export async function measureColdStart(folder: string, print: Print): Promise<void> {
  const entry = 'bench/oneLine.tsx'
  await need(buildWebApp({ folder: ONE_LINE, entry, sources: [entry] }))
  const app = await startApp({ folder, hasProfiles: true })
  const web = await serveWebApp(0, localSettings(0), ONE_LINE)
  const [oneLine = 0, ...homes] = await measureInTurns([
    await prepare(await app.openPage(PHONE), web.url, 'One line'),
    await prepareHome(app, 0),
    await prepareHome(app, ENTITIES),
  ])
  print('one-line', `${oneLine.toFixed(0)} ms`)
  for (const [at, name] of ['home-demo', 'home-20000'].entries()) {
    const time = homes[at] ?? 0
    print(name, `${(time / oneLine).toFixed(2)} (${time.toFixed(0)} ms)`)
  }
  print('first-load', `${measureDownload(folder)} KB`)
  await web.close()
  await app.close()
}
