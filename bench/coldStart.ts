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

/** The median time from asking for the page to the drawn text. */
async function measure(page: Page, url: string, text: string): Promise<number> {
  let takeTime = (_: number) => {}
  // Whoever asks the page instead makes it load the code for that, in the middle of its start.
  await page.exposeFunction('tellShown', (time: number) => takeTime(time))
  await page.addInitScript(watchText, text)
  const times: number[] = []
  for (let run = 0; run < RUNS; run += 1) {
    // Closing the last page would count too.
    await page.goto('about:blank')
    const shown = new Promise<number>((resolve) => {
      takeTime = resolve
    })
    await page.goto(url)
    times.push(await shown)
    // The page writes a little after its start.
    await page.waitForTimeout(500)
  }
  return median(times)
}

async function measureHome(app: RunningApp, entities: number): Promise<number> {
  const page = await app.openSignedIn({ ...PHONE, path: '/settings' })
  if (entities > 0) await addEntities(page, entities)
  await page.goto(app.url)
  await page.getByText(HOME_TEXT).first().waitFor()
  await page.waitForTimeout(3000)
  await page.unrouteAll()
  await cutService(page, app.serviceUrl)
  const time = await measure(page, app.url, HOME_TEXT)
  await page.context().close()
  return time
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
  const oneLine = await measure(await app.openPage(PHONE), web.url, 'One line')
  print('one-line', `${oneLine.toFixed(0)} ms`)
  for (const [name, entities] of Object.entries({ 'home-demo': 0, 'home-20000': ENTITIES })) {
    const time = await measureHome(app, entities)
    print(name, `${(time / oneLine).toFixed(2)} (${time.toFixed(0)} ms)`)
  }
  print('first-load', `${measureDownload(folder)} KB`)
  await web.close()
  await app.close()
}
