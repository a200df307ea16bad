// npm run pictures [LANGUAGE [AREA …]]: a picture of each screen and of the widget gallery, as a
// phone and as a tablet shows it. With areas, only these of the gallery.
import type { Page } from 'playwright-core'
import { buildWebApp } from '../scripts/webApp'
import { demoLogin } from '../service/demoLogin'
import { type Shot, takePictures } from './camera'
import { takeGalleryPictures } from './galleryPictures'
import { startApp } from './harness'

const SCREENS: Shot[] = [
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

async function takeScreenPictures(locale: string): Promise<void> {
  const { isOk, output } = await buildWebApp()
  if (!isOk) throw new Error(output)
  const app = await startApp()
  for (const screen of SCREENS) await takePictures(app, locale, screen)
  await app.close()
}

async function main([locale = 'en', ...areas]: string[]): Promise<void> {
  if (areas.length === 0) await takeScreenPictures(locale)
  await takeGalleryPictures(locale, areas)
}

main(process.argv.slice(2)).catch((error) => {
  console.error(error)
  process.exit(1)
})
