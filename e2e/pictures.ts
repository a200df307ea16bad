// npm run pictures [LANGUAGE]: a picture of each screen, as a phone and as a tablet shows it.
import type { Page } from 'playwright-core'
import { buildWebApp } from '../scripts/webApp'
import { demoLogin } from '../service/demoLogin'
import { PHONE, startApp, TABLET } from './harness'

const SIZES = { phone: PHONE, tablet: TABLET }

type Screen = { name: string; path: string; prepare: (page: Page) => Promise<unknown> }

const SCREENS: Screen[] = [
  { name: 'start', path: '/', prepare: (page) => page.locator('input').first().waitFor() },
  { name: 'boards', path: '/', prepare: signIn },
]

async function signIn(page: Page): Promise<void> {
  const [email, password] = [page.locator('input').first(), page.locator('input').last()]
  await email.fill(demoLogin.email)
  await password.fill(demoLogin.password)
  await password.press('Enter')
  await page.getByRole('group').first().waitFor()
  await page.waitForTimeout(1500)
}

async function takePictures(locale: string): Promise<void> {
  const { isOk, output } = await buildWebApp()
  if (!isOk) throw new Error(output)
  const app = await startApp()
  for (const [size, options] of Object.entries(SIZES)) {
    for (const { name, path, prepare } of SCREENS) {
      const page = await app.openPage({ ...options, locale, path })
      await prepare(page)
      const file = `pictures/${locale}/${name}-${size}.png`
      await page.screenshot({ path: file })
      await page.context().close()
      console.log(file)
    }
  }
  await app.close()
}

takePictures(process.argv[2] ?? 'en').catch((error) => {
  console.error(error)
  process.exit(1)
})
