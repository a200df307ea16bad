// node scripts/run.mjs scripts/drawCheckboxes.ts: draws the tick boxes of tasks, a pair a category style.
import { mkdirSync } from 'node:fs'
import { chromium } from 'playwright-core'
import { defaultTheme } from '../src/ui/theme/defaultTheme'
import { findBrowser } from './browser'

const FOLDER = 'assets/checkboxes'
const PIXELS_PER_UNIT = 4
const SIZE = 28

/** The first colour belongs to the first style, and so on. */
const COLOURS = [
  ...['yellow', 'orange', 'red', 'gold', 'green', 'teal'],
  ...['purple', 'pink', 'lightblue', 'blue', 'lightgrey', 'darkgrey'],
]

function draw(ground: string, edge: string, tick: string): string {
  return `<body style="margin: 0"><svg width="${SIZE}" height="${SIZE}" fill="none">
    <circle cx="14" cy="14" r="13.25" fill="${ground}" stroke="${edge}" stroke-width="1.5"/>
    <path d="M8.8 14.4l3.6 3.6 7-7.4" stroke="${tick}" stroke-width="2.6"
      stroke-linecap="round" stroke-linejoin="round"/></svg></body>`
}

async function main(): Promise<void> {
  const browser = await chromium.launch({ executablePath: findBrowser() })
  const page = await browser.newPage({
    deviceScaleFactor: PIXELS_PER_UNIT,
    viewport: { width: SIZE, height: SIZE },
  })
  mkdirSync(FOLDER, { recursive: true })
  for (const [index, { group, pillTask }] of Object.values(defaultTheme.groups).entries()) {
    const pair = {
      complete: draw(group.uiFill, group.uiFill, '#ffffff'),
      incomplete: draw(
        '#ffffff',
        pillTask.completeIconNotCompleted,
        pillTask.completeIconNotCompleted,
      ),
    }
    for (const [state, drawing] of Object.entries(pair)) {
      await page.setContent(drawing)
      const path = `${FOLDER}/${COLOURS[index]}-${state}.png`
      await page.screenshot({ path, omitBackground: true })
    }
  }
  await browser.close()
}

void main()
