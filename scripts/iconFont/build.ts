// npm run icons: draws the app's icon font from the table in drawings.ts.
import { mkdirSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { glyphMap, type IconName } from '../../src/ui/icons/BKIcons'
import { materialGlyphs } from '../../src/ui/icons/materialIcons'
import { type Contour, orientContours, type Point, readContours, writeContours } from './contours'
import type { Drawing } from './drawing'
import { drawings } from './drawings'
import { DETAIL } from './outline'
import { installTools } from './tools'

const FONT = 'assets/fonts/bk-icon.ttf'
// iOS finds a font by this name, which stands inside of the file.
const FAMILY = 'tovra_icons'

const EM = 960
const UNIT = EM / 24 / DETAIL
// Puts the middle of an icon at half the height of the capital letters beside it.
const DESCENT = 0.15 * EM
const ASCENT = EM - DESCENT

type Svg2Ttf = (svg: string, options: Record<string, unknown>) => { buffer: Uint8Array }

async function buildFont(): Promise<void> {
  const { load, outline } = await installTools()
  const draw = (drawing: Drawing, codePoint: number) => {
    const path = writeContours(orientContours(readContours(outline(drawing))).map(toFont))
    return `<glyph glyph-name="u${codePoint.toString(16)}" unicode="&#${codePoint};" d="${path}"/>`
  }
  const glyphs = [
    ...(Object.keys(glyphMap) as IconName[]).map((name) => draw(drawings[name], glyphMap[name])),
    ...Object.entries(materialGlyphs).map(([name, codePoint]) => draw(name, codePoint)),
  ]
  const { buffer } = (load('svg2ttf') as Svg2Ttf)(writeSvgFont(glyphs), {
    copyright: 'Apache License 2.0, see bk-icon.LICENSE.txt',
    description: 'The icons of the app',
    url: 'https://pictogrammers.com',
    ts: 0, // the same drawings give the same file
  })
  mkdirSync(dirname(FONT), { recursive: true })
  writeFileSync(FONT, buffer)
  console.log(`${FONT}: ${glyphs.length} icons, ${Math.round(buffer.length / 1024)} KB`)
}

const toFontPoint = ([x, y]: Point): Point => [x * UNIT, ASCENT - y * UNIT]

const toFont = ({ start, pieces }: Contour): Contour => ({
  start: toFontPoint(start),
  pieces: pieces.map((points) => points.map(toFontPoint)),
})

const writeSvgFont = (glyphs: string[]) => `<svg xmlns="http://www.w3.org/2000/svg"><defs>
<font id="${FAMILY}" horiz-adv-x="${EM}">
<font-face font-family="${FAMILY}" units-per-em="${EM}" ascent="${ASCENT}" descent="${-DESCENT}"/>
<missing-glyph/>
${glyphs.join('\n')}
</font></defs></svg>`

buildFont().catch((error) => {
  console.error(error)
  process.exit(1)
})
