/*
 * Sends files from an upload page to a service started for these tests, and checks progress,
 * cancelling, retrying, signing out and getting stuck. Each test opens its own page through
 * openUploads(), which also hands out the means to slow the network down. Transfers are slowed,
 * aborted or left unanswered to hold them in the state that a test looks at.
 */
import assert from 'node:assert/strict'
import { after, before, test } from 'node:test'
import { type RunningService, startService } from '../service'
import { testGallery } from './helpers/harness'

const gallery = testGallery('upload')
let service: RunningService

before(async () => {
  // Port 0 lets the system choose a free one; the page learns it from its address.
  service = await startService({ port: 0, dataDir: null })
})

after(() => service.close())

async function openUploads() {
  const page = await gallery.openPage({ path: `/upload/Uploads?service=${service.port}` })
  // The speed can only be set through the DevTools protocol, which works in Chromium alone.
  const network = await page.context().newCDPSession(page)
  return {
    page,
    // In bytes per second; -1 takes the limit away.
    slowDown: (uploadThroughput: number) =>
      network.send('Network.emulateNetworkConditions', {
        offline: false,
        latency: 0,
        downloadThroughput: -1,
        uploadThroughput,
      }),
    choose: (name: string, size: number) =>
      page.getByLabel('Files').setInputFiles({
        name,
        mimeType: 'text/plain',
        buffer: Buffer.alloc(size, name),
      }),
    row: (name: string) => page.getByRole('listitem', { name }),
  }
}

test('signing out or reloading while files are on their way asks first, and ends them', async () => {
  const { page, slowDown, choose, row } = await openUploads()
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().tap()
  // At this speed 8,000,000 bytes take about eight seconds, which leaves time to act while the
  // file is under way.
  await slowDown(1_000_000)
  await choose('long.txt', 8_000_000)
  await row('long.txt')
    .getByText(/UPLOADING [1-9]/)
    .waitFor()
  await press('Logout')
  const question = page.getByRole('alertdialog', { name: '1 upload in progress' })
  await question.getByRole('button', { name: 'Cancel' }).tap()
  // A first digit from 2 on shows that the transfer went on after "Cancel".
  await row('long.txt')
    .getByText(/UPLOADING [2-9]/)
    .waitFor()
  // A page that changes over to another build would end them, too.
  const warning = page.waitForEvent('dialog')
  // The timeout lets evaluate() return before the reload begins; otherwise it would be caught up
  // in the question that the browser asks.
  await page.evaluate(() => void setTimeout(() => location.reload()))
  // Dismissing means staying, so the upload is still there for the second try at signing out.
  await (await warning).dismiss()
  const cutOff = page.waitForEvent('requestfailed')
  await press('Logout')
  await press('Log Out')
  await cutOff
})

test('a file shows how far it is, can be cancelled, and tried again when it failed', async () => {
  const { page, slowDown, choose, row } = await openUploads()
  await slowDown(1_000_000)
  // 8,000,000 bytes divided by 1,048,576 are 7.63, shown as "7.6M".
  await choose('long.txt', 8_000_000)
  await row('long.txt')
    .getByText(/UPLOADING [1-9]\d?%, .* of 7\.6M/)
    .waitFor()
  await row('long.txt').getByRole('button', { name: 'Cancel' }).tap()
  await row('long.txt').waitFor({ state: 'detached' })
  await slowDown(-1)

  // The path must begin with "/uploads/", so requests to other paths of the service still get
  // through.
  const isTransfer = (url: URL) => url.pathname.startsWith('/uploads/')
  await page.context().route(isTransfer, (route) => route.abort())
  await choose('short.txt', 2048)
  await row('short.txt').getByText('FAILED').waitFor()
  await page.context().unroute(isTransfer)
  // Sooner, the press would be the second half of a double one on "Cancel".
  await page.waitForTimeout(600)
  const sent = page.waitForResponse((answer) => answer.request().method() === 'PUT')
  await row('short.txt').getByRole('button', { name: 'Retry' }).tap()
  await row('short.txt').getByText('DONE 100%, 2K of 2K').waitFor()
  const headers = await (await sent).request().allHeaders()
  // The transfer has to name type and length of the file, but must not carry the user's token.
  assert.deepEqual(
    [headers['content-type'], headers['content-length'], headers['x-auth-token']],
    ['text/plain', '2048', undefined],
  )
})

test('a file that gets stuck on its way has failed after a minute', async () => {
  const { page, choose, row } = await openUploads()
  // The clock is replaced before the transfer starts, so that its time limit runs on the clock
  // moved below.
  await page.clock.install()
  await page.context().route('**/uploads/**', () => {})
  const transfer = page.waitForRequest((request) => request.method() === 'PUT')
  await choose('short.txt', 2048)
  await transfer
  await page.clock.fastForward(50_000)
  await row('short.txt')
    .getByText(/UPLOADING/)
    .waitFor()
  // 50 and 15 seconds make 65, just past the minute; after 50 it still had to be uploading.
  await page.clock.fastForward(15_000)
  await row('short.txt').getByText('FAILED').waitFor()
})
