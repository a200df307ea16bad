import type { Page } from 'playwright-core'
import { listAreas } from '../../scripts/galleryApp'
import { takePictures } from './camera'
import { type RunningApp, startGallery } from './harness'
import { inTurns } from './inTurns'

/** Pictures of the widget gallery, of some areas or of all. */
export async function takeGalleryPictures(locale: string, areas: string[]): Promise<void> {
  const app = await startGallery(areas)
  try {
    const wanted = areas.length > 0 ? areas : listAreas()
    await inTurns(wanted, (area) => takeAreaPictures(app, locale, area))
  } finally {
    for (const error of app.errors) console.error(error)
    await app.close()
  }
}

async function takeAreaPictures(app: RunningApp, locale: string, area: string): Promise<void> {
  const shot = { name: `gallery-${area}`, path: `/${area}`, prepare: showWholePage }
  for (const path of (await takePictures(app, locale, shot, findSectionsShownAlone)) ?? []) {
    const name = `gallery${decodeURIComponent(path).replaceAll(/[^\w]+/g, '-')}`
    await takePictures(app, locale, { name, path })
  }
}

/** Makes the window as high as the page, so that the picture shows all of it. */
async function showWholePage(page: Page): Promise<void> {
  await page.getByRole('region').first().waitFor()
  const height = await page.getByTestId('gallery').evaluate((gallery) => gallery.scrollHeight)
  await page.setViewportSize({ width: page.viewportSize()?.width ?? 0, height })
}

async function findSectionsShownAlone(page: Page): Promise<string[]> {
  const links = await page.getByRole('link', { name: 'Open alone: ' }).all()
  const paths = await Promise.all(links.map((link) => link.getAttribute('href')))
  return paths.filter((path) => path !== null)
}
