import type { Page } from 'playwright-core'
import type { Login } from '../../service/demoLogin'
import { PHONE, type RunningApp, TABLET } from './harness'
import { waitUntilQuiet } from './quiet'

const SIZES = { phone: PHONE, tablet: TABLET }

/** Higher pictures are hard to look at, so they are cut. */
const MAX_HEIGHT = 1600

interface Shot {
  name: string
  path: string
  /** Who is signed in. */
  login?: Login
  /** Brings the page to what the picture is to show. */
  prepare?: (page: Page) => Promise<unknown>
}

/** Saves a picture of a page as a phone and as a tablet shows it. Gives what `ask` finds there. */
export async function takePictures<Answer = void>(
  app: RunningApp,
  locale: string,
  { name, path, login, prepare }: Shot,
  ask?: (page: Page) => Promise<Answer>,
): Promise<Answer | undefined> {
  let answer: Answer | undefined
  const take = async (size: keyof typeof SIZES) => {
    const where = { ...SIZES[size], locale, path }
    const page = await (login ? app.openSignedIn({ ...where, login }) : app.openPage(where))
    await waitUntilQuiet(page)
    await prepare?.(page)
    await waitUntilQuiet(page)
    answer = await ask?.(page)
    await savePicture(page, `pictures/${locale}/${name}-${size}`)
    await page.context().close()
  }
  await take('phone')
  await take('tablet')
  return answer
}

async function savePicture(page: Page, file: string): Promise<void> {
  const { width, height } = page.viewportSize() ?? { width: 0, height: 0 }
  for (let y = 0, part = 1; y < height; y += MAX_HEIGHT, part += 1) {
    const path = `${file}${height > MAX_HEIGHT ? `-${part}` : ''}.png`
    const clip = { x: 0, y, width, height: Math.min(MAX_HEIGHT, height - y) }
    await page.screenshot({ path, clip })
    console.log(path)
  }
}
