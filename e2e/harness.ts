import assert from 'node:assert/strict'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { after, afterEach, before } from 'node:test'
import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core'
import { findBrowser } from '../scripts/browser'
import { serveGallery } from '../scripts/galleryApp'
import { localSettings } from '../scripts/localSettings'
import { serveWebApp } from '../scripts/serveWebApp'
import { startService } from '../service'

export const PHONE = { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true }
export const TABLET = { viewport: { width: 1024, height: 768 }, hasTouch: true }

// A browser that looks for its maker's servers is slow to start where there is no network.
const QUIET = ['background-networking', 'component-update', 'sync', 'gpu', 'quic']

export interface RunningApp {
  url: string
  /** Errors that no code of the page caught, in any page since the last look. */
  errors: string[]
  /** A page of its own user: nothing is shared with the other pages but the service. */
  openPage(options?: BrowserContextOptions & { path?: string }): Promise<Page>
  /** From now on the page gets no answer of the service; its own files still load. */
  cutService(page: Page): Promise<void>
  restoreService(page: Page): Promise<void>
  close(): Promise<void>
}

function launchBrowser(): Promise<Browser> {
  return chromium.launch({
    executablePath: findBrowser(),
    args: QUIET.map((name) => `--disable-${name}`),
  })
}

/** Starts a service with fresh demo data, the built app and a browser. */
export async function startApp(): Promise<RunningApp> {
  const dataDir = mkdtempSync(join(tmpdir(), 'tovra-e2e-'))
  const service = await startService({ port: 0, dataDir, log: () => {} })
  const web = await serveWebApp(0, localSettings(service.port))
  const browser = await launchBrowser()
  const errors: string[] = []
  const serviceCalls = (url: URL) => url.port === String(service.port)
  return {
    cutService: async (page) => {
      await page.context().route(serviceCalls, (route) => route.abort())
    },
    restoreService: (page) => page.context().unroute(serviceCalls),
    url: web.url,
    errors,
    openPage: ({ path = '/', ...options } = {}) =>
      openPage(browser, web.url + path, options, errors),
    async close() {
      await browser.close()
      await web.close()
      await service.close()
      rmSync(dataDir, { recursive: true, force: true })
    },
  }
}

/** Builds the widget gallery, of some areas or of all, and starts a browser. */
export async function startGallery(areas: string[] = []): Promise<RunningApp> {
  const web = await serveGallery(areas)
  const browser = await launchBrowser()
  const errors: string[] = []
  return {
    cutService: async () => {},
    restoreService: async () => {},
    url: web.url,
    errors,
    openPage: ({ path = '/', ...options } = {}) =>
      openPage(browser, web.url + path, options, errors),
    async close() {
      await browser.close()
      await web.close()
    },
  }
}

async function openPage(
  browser: Browser,
  url: string,
  options: BrowserContextOptions,
  errors: string[],
): Promise<Page> {
  const context = await browser.newContext({ ...PHONE, locale: 'en-GB', ...options })
  const page = await context.newPage()
  page.on('pageerror', (error) => errors.push(error.stack ?? error.message))
  await page.goto(url)
  return page
}

/** One running app for the tests of a file. A test fails when a page had an uncaught error. */
export function testApp(
  start: () => Promise<RunningApp> = startApp,
): Pick<RunningApp, 'openPage' | 'cutService' | 'restoreService'> {
  let app: RunningApp
  before(async () => {
    app = await start()
  })
  afterEach(() => assert.deepEqual(app.errors.splice(0), []))
  after(() => app?.close())
  return {
    openPage: (options) => app.openPage(options),
    cutService: (page) => app.cutService(page),
    restoreService: (page) => app.restoreService(page),
  }
}

/** The widget gallery for the tests of a file. Give the areas that they open. */
export function testGallery(...areas: string[]): Pick<RunningApp, 'openPage'> {
  return testApp(() => startGallery(areas))
}
