/*
 * Drives the app in a real browser and checks what its pages show at the start, after reloads and
 * steps through the history, and when requests hang, fail or get answers of another build. Tests
 * open their pages through one shared `app`, bend the network with routes on the page's context,
 * and then wait for text, roles or counters. A route, an init script or a fake clock has to be in
 * place before the reload or press that it is meant to affect. The two functions at the end are
 * handed to the browser and run there, so they can use nothing from this module.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Route } from 'playwright-core'
import { demoLogin } from '../service/demoLogin'
import { testApp } from './helpers/harness'
import { letPass } from './helpers/letPass'
import { soon } from './helpers/soon'

const app = testApp()

test('an address that only a user may see leads everybody else to the sign-in', async () => {
  const page = await app.openPage({ path: '/tasks/T1?token=secret' })
  await page.getByText('Welcome to Tovra').waitFor()
  // Only scheme, host and port are cut off, so the query is compared too: `?token=secret` must not
  // have come along to the sign-in.
  assert.equal(page.url().replace(/^https?:..[^/]+/, ''), '/auth/onboarding')
})

test('the first page comes with its logo, which was there before it', async () => {
  const page = await app.openPage()
  // Takes effect at the next navigation, hence the reload below. The verdict is left in an
  // attribute of the root element, where the test can read it from outside.
  await page.addInitScript(() => {
    const look = () => {
      const isThere = document.body?.textContent?.includes('Welcome to Tovra')
      if (!isThere) return
      // The first sight counts: without this, a logo that comes late would turn the verdict into
      // 'whole'.
      watcher.disconnect()
      const hasLogo = document.querySelector('#root [style*="logo.svg"]') !== null
      document.documentElement.dataset.first = hasLogo ? 'whole' : 'without its logo'
    }
    const watcher = new MutationObserver(look)
    watcher.observe(document, { childList: true, subtree: true })
  })
  await page.reload()
  await page.getByText('Welcome to Tovra').waitFor()
  assert.equal(await page.locator('html').getAttribute('data-first'), 'whole')
})

test('a screen’s address opens it over the home screen, before and after a reload', async () => {
  const page = await app.openSignedIn({ path: '/help' })
  const help = page.getByText('Help and Support')
  const home = page.getByRole('heading', { name: 'Home' })
  await help.waitFor()
  await page.reload()
  await help.waitFor()
  // Home was never opened by this test, yet it has to lie below the help screen in the history,
  // even after the reload.
  await page.goBack()
  await home.waitFor()
  await page.goForward()
  await help.waitFor()
  await page.goBack()
  await home.waitFor()
  assert.equal(new URL(page.url()).pathname, '/')
})

test('after a reload, the way back leads through the screens that were open', async () => {
  const page = await app.openSignedIn({ path: '/settings' })
  const settings = page.getByRole('heading', { name: 'Settings', exact: true })
  await page.getByRole('button', { name: 'Tasks' }).click()
  await page.getByRole('heading', { name: 'Tasks' }).waitFor()
  await page.reload()
  await page.getByRole('button', { name: 'Back' }).click()
  await settings.waitFor()
  // A reload takes whatever address the browser holds, so the step back must have reached the
  // address and not just the screen.
  await page.waitForURL('**/settings')
  await page.reload()
  await settings.waitFor()
  // There is something to go forward to only if the app's own Back button moved within the history
  // instead of adding an entry to it.
  await page.goForward()
  await page.getByRole('heading', { name: 'Tasks' }).waitFor()
  await page.goBack()
  await settings.waitFor()
  await page.getByRole('button', { name: 'Back' }).click()
  await page.getByRole('heading', { name: 'Home' }).waitFor()
  assert.equal(new URL(page.url()).pathname, '/')
})

test('the home screen is seen as it was left while the code is on its way, and what is pressed there counts', async () => {
  const page = await app.openSignedIn()
  const task = page.getByRole('button', { name: 'Call the dentist' })
  // Measured before the reload, because the presses below go to bare coordinates on the picture of
  // the screen.
  const place = await task.boundingBox()
  assert.ok(place)
  let letCome = () => {}
  const coming = new Promise<void>((done) => {
    letCome = done
  })
  // Holds the app's code back until `letCome` is called; one promise serves every request that
  // matches.
  await page.context().route('**/index-*.js', async (route) => {
    await coming
    await route.continue()
  })
  // The default would wait for the load event, which a script that is held back can keep from
  // coming.
  await page.reload({ waitUntil: 'commit' })
  await page.locator('.first-picture').waitFor()
  assert.equal(await page.locator('.loading img').isVisible(), false)
  // With the button's left edge at 60, the presses land at 40 and 80: the first on the checkbox
  // beside the task, the second on the task itself. The tick comes first because opening the task
  // leaves the home screen.
  await page.mouse.click(place.x - 20, place.y + place.height / 2)
  await page.mouse.click(place.x + 20, place.y + place.height / 2)
  letCome()
  await page.waitForURL('**/tasks/*')
  await page.goBack()
  await page.getByRole('checkbox', { name: 'Call the dentist', checked: true }).waitFor()
})

test('a service that never answers keeps nobody from their data, nor from signing out', async () => {
  const page = await app.openSignedIn()
  const home = page.getByRole('heading', { name: 'Home' })
  await home.waitFor()
  // Whatever is asked for now gets neither an answer nor an error.
  await page.context().route(/\/(api|auth)\//, () => {})
  await page.reload()
  await home.waitFor()
  await page.getByRole('checkbox', { name: 'Call the dentist' }).waitFor()

  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('button', { name: 'Logout' }).click()
  await page.getByText('Welcome to Tovra').waitFor()
  const left = await page.evaluate(readFiles)
  // An empty result would also lack the task's name, so the length shows that something was read
  // at all.
  assert.ok(left.length > 0 && !left.includes('Call the dentist'))
})

test('a change that got stuck on its way is sent again after a minute', async () => {
  const page = await app.openSignedIn()
  const task = page.getByRole('checkbox', { name: 'Call the dentist' })
  await task.waitFor()
  // Has to precede the click: only timers set from here on obey `fastForward`.
  await page.clock.install()
  const isSync = ({ pathname }: URL) => pathname.endsWith('/v2/sync')
  let isStuck = true
  // A handler that neither continues nor answers leaves the request hanging. The flag is read anew
  // for each request, so later ones pass once it is false.
  await page.context().route(isSync, (route) => (isStuck ? undefined : route.continue()))
  const stuck = page.waitForRequest((request) => isSync(new URL(request.url())))
  await task.click()
  await stuck
  isStuck = false
  // The stuck request never gets a response, so the one awaited here can only belong to a second
  // attempt. The leap of 65 seconds is a minute and some margin.
  const delivery = page.waitForResponse((answer) => isSync(new URL(answer.url())))
  await page.clock.fastForward(65_000)
  assert.equal((await delivery).status(), 204)
})

test('a screen whose code can’t be fetched opens as soon as there is a network', async () => {
  const page = await app.openSignedIn()
  await page.context().route('**/SettingsScreen*', (route) => route.abort())
  const waitForRefusal = () =>
    page.waitForEvent('requestfailed', (request) => request.url().includes('/SettingsScreen'))
  // The app fetches the code of all screens soon after its start.
  const refusedAhead = waitForRefusal()
  await page.reload()
  // The refusal of the early fetch must be over before the next wait begins, or it would be taken
  // for the one that the press causes.
  await refusedAhead
  const refused = waitForRefusal()
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('button', { name: 'Settings' }).click()
  await refused
  // Nothing is pressed after this, so the screen has to try again by itself.
  await page.context().unroute('**/SettingsScreen*')
  await page.getByText('App Settings').waitFor()
})

test('a screen whose code got stuck on its way is asked for again', async () => {
  const page = await app.openSignedIn()
  let requests = 0
  await page.context().route('**/SettingsScreen*', (route) => {
    requests += 1
    // The first request is left without an answer, all later ones go through.
    return requests > 1 ? route.continue() : undefined
  })
  await page.clock.install()
  await page.reload()
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('button', { name: 'Settings' }).click()
  // The request must be on its way before the clock leaps, or there would be nothing yet to give
  // up on.
  await soon(async () => assert.equal(requests, 1))
  await page.clock.fastForward(35_000)
  await page.getByText('App Settings').waitFor()
})

test('a screen that the server has only in a later build opens with that build', async () => {
  const page = await app.openSignedIn()
  const context = page.context()
  let isOutdated = true
  await context.route('**/SettingsScreen*', (route) =>
    isOutdated ? route.fulfill({ status: 404 }) : route.continue(),
  )
  await page.goto(page.url())
  await page.getByRole('checkbox', { name: 'Call the dentist' }).waitFor()

  // The later build is the same one, but for the name of the code that screens share: only the page tells that.
  const later = `__common-${'0'.repeat(32)}`
  let shared = ''
  const { origin } = new URL(page.url())
  // Addresses with a dot in their path are files: `/settings` is a page, `/index-1a.js` is not.
  const isPage = (url: URL) => url.origin === origin && !url.pathname.includes('.')
  await context.route(isPage, async (route) => {
    const response = await route.fetch()
    // Swaps the first such name in the page for `later` and remembers the real one, which the
    // route below needs to find the file.
    const body = (await response.text()).replace(/__common-[\da-f]{32}/, (name) => {
      shared = name
      return later
    })
    await route.fulfill({ response, body })
  })
  await context.route(`**/${later}.js`, (route) => {
    // Only a page that was loaded anew asks for this name, so the flag also tells the test whether
    // that has happened.
    isOutdated = false
    return route.continue({ url: route.request().url().replace(later, shared) })
  })
  const openSettings = async () => {
    await page.getByRole('button', { name: 'Menu' }).click()
    await page.getByRole('button', { name: 'Settings' }).click()
  }
  // Whoever has gone back by the time that the server answers may be typing.
  const asking = new Promise<Route>((resolve) =>
    context.route(`${origin}/settings`, resolve, { times: 1 }),
  )
  await openSettings()
  const question = await asking
  await page.goBack()
  const answer = page.waitForResponse(`${origin}/settings`)
  // Hands the request on to the page route above, which puts the later name in; `continue` would
  // go past it to the server.
  await question.fallback()
  await answer
  await letPass(page, 500)
  // Still true after half a second: the answer came when the screen had been left, so the page was
  // not loaded anew.
  assert.equal(isOutdated, true)

  await openSettings()
  await page.getByText('App Settings').waitFor()
  assert.equal(isOutdated, false)
})

test('a server that gives old and new pages in turns has the page loaded anew only once', async () => {
  const page = await app.openSignedIn()
  const context = page.context()
  const { origin } = new URL(page.url())
  await context.route('**/SettingsScreen*', (route) => route.fulfill({ status: 404 }))
  let loads = 0
  await context.route(`${origin}/settings`, async (route) => {
    // Navigations get the real page and are counted. What the app itself fetches from the same
    // address names another `index` file, and so looks like a newer build each time.
    if (route.request().isNavigationRequest()) {
      loads += 1
      await route.continue()
      return
    }
    const response = await route.fetch()
    const body = (await response.text()).replace(/index-[\da-f]{32}/, `index-${'0'.repeat(32)}`)
    await route.fulfill({ response, body })
  })
  await page.goto(`${origin}/settings`)
  // One load is the `goto` below, the other the app's own attempt to get the newer build.
  await soon(async () => assert.equal(loads, 2))
  await page.getByRole('progressbar').first().waitFor()
  // It goes on asking for the screen.
  await letPass(page, 4000)
  assert.equal(loads, 2)
})

test('a browser that keeps nothing runs the app, and asks before changes are lost', async () => {
  const page = await app.openPage()
  await page.addInitScript(refuseStorage)
  await page.reload()
  await page.getByRole('button', { name: 'Log In' }).click()
  await page.getByRole('button', { name: 'LOG IN WITH EMAIL' }).click()
  await page.getByLabel('Email Address').fill(demoLogin.email)
  await page.getByLabel('Password').fill(demoLogin.password)
  await page.getByLabel('Password').press('Enter')
  const task = page.getByRole('checkbox', { name: 'Order oak' })
  await task.waitFor()
  await app.cutService(page)
  await task.click()
  await page.getByRole('checkbox', { name: 'Order oak', checked: true }).waitFor()
  // A tick can be taken back for a second.
  await letPass(page, 1500)
  const question = page.waitForEvent('dialog')
  const reload = page.reload()
  // The reload can't finish before its question is answered, so it is started without `await`;
  // waiting for it first would block for good.
  await (await question).accept()
  await reload
  await page.getByRole('button', { name: 'Log In' }).waitFor()
})

/** Runs in the page before the app, as if its user had blocked all that sites may keep. */
function refuseStorage(): void {
  // As a getter this makes the mere mention of `localStorage` throw, before any of its methods is
  // reached.
  const refuse = () => {
    throw new DOMException('Access is denied', 'SecurityError')
  }
  for (const name of ['localStorage', 'sessionStorage']) {
    Object.defineProperty(window, name, { get: refuse })
  }
  IDBFactory.prototype.open = refuse
  // Being async, it turns the exception into a rejected promise, which is what callers of
  // `request` get from a browser.
  LockManager.prototype.request = async () => refuse()
}

/** Runs in the page: all that the app's files and the browser's small storage hold. */
async function readFiles(): Promise<string> {
  const resultOf = <T>(request: IDBRequest<T>) =>
    new Promise<T>((resolve) => {
      request.onsuccess = () => resolve(request.result)
    })
  // Opened without a version, it takes the database as it stands. If there were none, an empty one
  // would be made and the transaction below would throw, so the test can't pass by mistake.
  const database = await resultOf(indexedDB.open('files'))
  const texts = await resultOf(database.transaction('chunks').objectStore('chunks').getAll())
  return [...texts, ...Object.values(localStorage)].join()
}
