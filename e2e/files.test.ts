/*
 * Runs the platform's web file storage in a real browser and checks what lasts through reloads,
 * closed windows and pages that come back. The module is bundled in memory and served on a made-up
 * page, where it is reached as `disk`. One window at a time can claim the files, while another
 * waits until they are free. A window that goes can keep last words for its successor.
 */
import assert from 'node:assert/strict'
import { after, before, test } from 'node:test'
import { build } from 'esbuild'
import { type Browser, chromium } from 'playwright-core'
import { findBrowser } from '../scripts/browser'

/** Needs no service and no app, only an address that browsers take for a safe one. */
const ADDRESS = 'http://localhost/'

let browser: Browser

before(async () => {
  browser = await chromium.launch({ executablePath: findBrowser() })
})
// If the launch failed, there is no browser to close.
after(() => browser?.close())

/** A browser whose pages hold the platform's files as `disk`. */
async function openContext() {
  // Bundles the module without writing to the disk. Names ending in .web.ts are tried before .ts,
  // so the browser's variant is taken where there is one.
  const { outputFiles } = await build({
    stdin: { contents: "export * from './src/platform/files'", resolveDir: process.cwd() },
    resolveExtensions: ['.web.ts', '.ts'],
    globalName: 'disk',
    bundle: true,
    write: false,
  })
  const body = `<!doctype html><script>${outputFiles[0]?.text}</script>`
  const context = await browser.newContext()
  // The request is answered here, so nothing has to listen at the address. A context has storage
  // of its own, which keeps the tests apart.
  await context.route(ADDRESS, (route) => route.fulfill({ contentType: 'text/html', body }))
  return context
}

test('files outlive a reload and belong to one window', async () => {
  const context = await openContext()
  const page = await context.newPage()
  await page.goto(ADDRESS)
  assert.equal(await page.evaluate('disk.claimFiles()'), true)
  const look = () =>
    page.evaluate(`(async () => {
      const { files } = disk
      const found = await files.list('/documents/db/')
      return Promise.all(found.map(async ({ name, size }) =>
        [name, size, await files.readText('/documents/db/' + name)]))
    })()`)

  // Covers a long text replaced by a shorter one, which must leave no rest behind, an empty
  // append, which still makes a file, a rename onto an existing file, a removal, and 150 appends
  // in a row.
  await page.evaluate(`(async () => {
    const { files } = disk
    const path = name => files.documentDirectory + '/db/' + name
    await files.writeText(path('rewritten'), 'a longer text')
    await files.writeText(path('rewritten'), 'short')
    await files.appendText(path('empty'), '')
    await files.writeText(path('replaced'), 'old')
    await files.writeText(path('replaced~'), 'new')
    await files.rename(path('replaced~'), path('replaced'))
    await files.writeText(path('removed'), 'x')
    await files.remove(path('removed'))
    for (let i = 0; i < 150; i += 1) await files.appendText(path('long'), '会')
  })()`)
  // Sizes count characters: 150 times "会" is 150 here, though it takes 450 bytes in UTF-8.
  const expected = [
    ['empty', 0, ''],
    ['long', 150, '会'.repeat(150)],
    ['replaced', 3, 'new'],
    ['rewritten', 5, 'short'],
  ]
  const sorted = async () => ((await look()) as typeof expected).sort()
  assert.deepEqual(await sorted(), expected)
  await page.reload()
  assert.equal(await page.evaluate('disk.claimFiles()'), true)
  assert.deepEqual(await sorted(), expected)
  // A single further character is added right before a reload, and has to be there afterwards.
  await page.evaluate("disk.files.appendText('/documents/db/long', '!')")
  await page.reload()
  expected[1] = ['long', 151, `${'会'.repeat(150)}!`]
  assert.deepEqual(await sorted(), expected)

  assert.equal(await page.evaluate('disk.claimFiles()'), true)
  const other = await context.newPage()
  await other.goto(ADDRESS)
  await other.evaluate("disk.files.list('/documents/db/')")
  assert.equal(await other.evaluate('disk.claimFiles()'), false)
  // Not awaited yet: it is to settle when the first window closes, further down.
  const isFree = other.evaluate("disk.whenFilesFree().then(() => 'free')")
  // Out of sight, it leaves them to the window that is being reloaded.
  await other.evaluate("Object.defineProperty(document, 'hidden', { get: () => window.isHidden })")
  await other.evaluate('isHidden = true')
  // The reload lets go of the files for a moment. The hidden window must not take them then, or
  // the claim that follows would fail.
  await page.reload()
  assert.equal(await page.evaluate('disk.claimFiles()'), true)
  await other.evaluate("isHidden = false; document.dispatchEvent(new Event('visibilitychange'))")
  await page.evaluate("disk.files.writeText('/documents/db/replaced', 'newest')")
  await page.close()
  assert.equal(await isFree, 'free')
  // The other window had listed the files before this change, and still has to read the new text.
  assert.equal(await other.evaluate("disk.files.readText('/documents/db/replaced')"), 'newest')
})

test('what a window keeps as it goes reaches the next one in time, or not at all', async () => {
  const context = await openContext()
  const open = async () => {
    const page = await context.newPage()
    await page.goto(ADDRESS)
    return { page, isFree: await page.evaluate('disk.claimFiles()') }
  }
  const [{ page }, other] = [await open(), await open()]
  assert.equal(other.isFree, false)
  // Starts waiting before the first window leaves. It returns the lengths alone, which is enough
  // to see that half a million characters arrived whole.
  const words = other.page.evaluate(`(async () => {
    await disk.whenFilesFree()
    return ['long', 'short'].map(path => disk.files.lastWords.get(path).length)
  })()`)
  await page.evaluate(`(() => {
    const { whenLeaving, keep } = disk.files.lastWords
    whenLeaving(() => {
      keep('long', 'x'.repeat(500_000))
      keep('short', 'x')
    })
  })()`)
  // Going to another page sets off the callback registered above.
  await page.goto('about:blank')
  assert.deepEqual(await words, [500_000, 1])

  const late = (await open()).page
  // Puts outdated entries into the storage that the windows share. The one for "short", which was
  // kept and read before, has to vanish, while the one that nobody asked for stays. The loop has
  // no limit of its own and runs until the first is gone.
  const left = await late.evaluate(`(async () => {
    const names = ['unwritten:short', 'unwritten:unread']
    for (const name of names) localStorage.setItem(name, 'outdated')
    while (localStorage.getItem(names[0])) await new Promise(done => setTimeout(done, 10))
    return names.map(name => localStorage.getItem(name))
  })()`)
  assert.deepEqual(left, [null, 'outdated'])
})

test('a page that the browser has kept starts anew when one comes back to it, and has nothing to add', async () => {
  const page = await (await openContext()).newPage()
  await page.goto(ADDRESS)
  await page.evaluate(`(async () => {
    await disk.claimFiles()
    const { whenLeaving, keep } = disk.files.lastWords
    whenLeaving(() => keep('short', 'outdated'))
  })()`)
  // Waiting begins before the event is sent, as the page is expected to load anew because of it.
  const isLoaded = page.waitForEvent('load')
  // Imitates the return to a page from the browser's cache by an event with `persisted` set. The
  // write right after it comes from the outdated page and must not reach the files, and neither
  // must the words it keeps as it leaves.
  await page.evaluate(`(() => {
    dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }))
    void disk.files.writeText('late', 'outdated')
  })()`)
  await isLoaded
  assert.equal(await page.evaluate("disk.files.lastWords.get('short')"), '')
  assert.equal(await page.evaluate("disk.files.exists('late')"), false)
})
