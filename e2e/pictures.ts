// npm run pictures [LANGUAGE]: a picture of each screen, as a phone and as a tablet shows it.
import { buildWebApp } from '../scripts/webApp'
import { PHONE, startApp, TABLET } from './harness'

const SIZES = { phone: PHONE, tablet: TABLET }
const SCREENS: { name: string; path: string }[] = [{ name: 'start', path: '/' }]

async function takePictures(locale: string): Promise<void> {
  const { isOk, output } = await buildWebApp()
  if (!isOk) throw new Error(output)
  const app = await startApp()
  for (const [size, options] of Object.entries(SIZES)) {
    for (const { name, path } of SCREENS) {
      const page = await app.openPage({ ...options, locale, path })
      await page.getByText(/\S/).first().waitFor()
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
