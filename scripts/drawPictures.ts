// node scripts/run.mjs scripts/drawPictures.ts: makes the small pictures in assets/ from the drawings
// in scripts/pictures/, sharp enough for every screen.
import { mkdirSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { chromium } from 'playwright-core'
import { findBrowser } from './browser'

const DRAWINGS = 'scripts/pictures'
const PIXELS_PER_UNIT = 4

async function main(): Promise<void> {
  const browser = await chromium.launch({ executablePath: findBrowser() })
  const page = await browser.newPage({ deviceScaleFactor: PIXELS_PER_UNIT })
  const names = readdirSync(DRAWINGS, { recursive: true, encoding: 'utf8' })
  for (const name of names.filter((each) => each.endsWith('.svg'))) {
    const drawing = readFileSync(join(DRAWINGS, name), 'utf8')
    const [, width = 0, height = 0] = /viewBox="0 0 (\d+) (\d+)"/.exec(drawing)?.map(Number) ?? []
    await page.setViewportSize({ width, height })
    await page.setContent(`<body style="margin: 0">${drawing}</body>`)
    const path = join('assets', name.replace(/svg$/, 'png'))
    mkdirSync(dirname(path), { recursive: true })
    await page.screenshot({ path, omitBackground: true })
  }
  await browser.close()
}

void main()
