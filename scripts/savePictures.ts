import { mkdirSync } from 'node:fs'
import { dirname } from 'node:path'
import { chromium } from 'playwright-core'
import { findBrowser } from './browser'

/** Sharp enough for every screen. */
const PIXELS_PER_UNIT = 4

/** Saves each drawing as a picture at its path. */
export async function savePictures(drawings: Iterable<[path: string, svg: string]>): Promise<void> {
  const browser = await chromium.launch({ executablePath: findBrowser() })
  const page = await browser.newPage({ deviceScaleFactor: PIXELS_PER_UNIT })
  for (const [path, svg] of drawings) {
    const [, width = 0, height = 0] = /viewBox="0 0 (\d+) (\d+)"/.exec(svg)?.map(Number) ?? []
    await page.setViewportSize({ width, height })
    await page.setContent(`<body style="margin: 0">${svg}</body>`)
    mkdirSync(dirname(path), { recursive: true })
    await page.screenshot({ path, omitBackground: true })
  }
  await browser.close()
}
