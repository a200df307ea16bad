// npm run pictures [LANGUAGE [AREA …]]: a picture of each screen and of the widget gallery, as a
// phone and as a tablet shows it. With areas, only these of the gallery; "screens" is one too. It names
// the controls of the screens that keys or a screen reader can't use.
import type { Page } from 'playwright-core'
import { installBrowser } from '../scripts/browser'
import { need } from '../scripts/runCommand'
import { buildWebApp } from '../scripts/webApp'
import { getLanguage } from '../src/i18n/I18nHelpers'
import { i18n } from '../src/i18n/i18n'
import { takePictures } from './helpers/camera'
import { findFaults } from './helpers/controls'
import { takeGalleryPictures } from './helpers/galleryPictures'
import { PHONE, type RunningApp, startApp } from './helpers/harness'
import { inTurns } from './helpers/inTurns'
import { waitUntilQuiet } from './helpers/quiet'
import { screens } from './screens'

/** Browser tests may build theirs anew at the same time. */
const FOLDER = 'dist/pictures'

/** In a browser the app starts in English. The service keeps what a user chooses. */
async function chooseLanguage(page: Page, code: string): Promise<void> {
  if (code === 'en') return
  await page.getByRole('button', { name: /English/ }).click()
  await page.getByRole('radio', { name: getLanguage(code).label }).click()
  await page.getByRole('radio').first().waitFor({ state: 'detached' })
  await waitUntilQuiet(page)
}

async function chooseForAllUsers(app: RunningApp, code: string): Promise<void> {
  for (const login of new Set(screens.map((screen) => screen.login))) {
    if (!login) continue
    const page = await app.openSignedIn({ ...PHONE, login, path: '/settings' })
    await chooseLanguage(page, code)
    await page.context().close()
  }
}

async function takeScreenPictures(locale: string): Promise<void> {
  await need(buildWebApp({ folder: FOLDER }))
  const app = await startApp({ folder: FOLDER })
  const code = getLanguage(locale).locale
  await i18n.changeLanguage(code)
  try {
    await chooseForAllUsers(app, code)
    await inTurns(screens, async ({ name, path, login, steps }) => {
      const prepare = async (page: Page) => {
        if (!login) await chooseLanguage(page, code)
        await steps?.(page)
      }
      const faults = await takePictures(app, locale, { name, path, login, prepare }, findFaults)
      for (const fault of new Set(faults)) console.error(`${name}: ${fault}`)
    })
  } finally {
    for (const error of app.errors) console.error(error)
    await app.close()
  }
}

async function main([locale = 'en', ...areas]: string[]): Promise<void> {
  await need(installBrowser())
  if (areas.length === 0 || areas.includes('screens')) await takeScreenPictures(locale)
  const gallery = areas.filter((area) => area !== 'screens')
  if (areas.length === 0 || gallery.length > 0) await takeGalleryPictures(locale, gallery)
}

main(process.argv.slice(2)).catch((error) => {
  console.error(error)
  process.exit(1)
})
