// npm run maps [STYLE …]: draws the mind maps of the demo data, joined into one, and a map in eight scripts in
// each style, on a light and on a dark ground.
import { mkdirSync, writeFileSync } from 'node:fs'
import { MapLooks } from '../src/layout/drawing/MapLooks'
import type { LayoutManager } from '../src/layout/engine/LayoutManager'
import { StyleManager } from '../src/layout/styles/StyleManager'
import { drawLooks } from './maps/drawLook'
import { layOutMap } from './maps/layOutMap'
import { loadMaps } from './maps/loadMaps'

const FOLDER = 'pictures/maps'
/** Pictures may stand beyond the outermost branches. */
const MARGIN = 150

/** The fonts of the app, as seen from the pictures. */
const FONTS = Object.entries({
  '400Regular': 'font-weight: 400',
  '400Regular_Italic': 'font-weight: 400; font-style: italic',
  '700Bold': 'font-weight: 700',
  '700Bold_Italic': 'font-weight: 700; font-style: italic',
}).map(([name, look]) => {
  const file = `../../node_modules/@expo-google-fonts/open-sans/${name}/OpenSans_${name}.ttf`
  return `@font-face { font-family: "Open Sans"; src: url(${file}); ${look} }`
})

function drawMap(engine: LayoutManager, looks: MapLooks): string {
  const { mapBounds, node } = engine
  if (!node || !mapBounds) throw new Error('There is no map')
  const [x, y] = [mapBounds.x - MARGIN, mapBounds.y - MARGIN]
  const [width, height] = [mapBounds.width + 2 * MARGIN, mapBounds.height + 2 * MARGIN]
  const nodes = engine.flattenTree(node)
  const pills = nodes.flatMap((each) => looks.getPills(each, false))
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${x} ${y} ${width} ${height}" font-family="Open Sans">
<style>${FONTS.join('\n')}</style>
<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${looks.ground.colour}"/>
${drawLooks(
  nodes.map((each) => looks.get(each)),
  pills,
)}</svg>`
}

async function drawMaps(styleIds: string[]): Promise<void> {
  // What the app logs is of no use here.
  console.log = () => {}
  console.warn = () => {}
  const { entityManager, paperIds } = await loadMaps()
  mkdirSync(FOLDER, { recursive: true })
  // Pictures stand as wide as high.
  const getPictureSize = () => ({ width: 100, height: 100 })
  for (const [index, paperId] of paperIds.entries()) {
    const paper = entityManager.getCollection('PAPER').get(paperId)
    if (!paper) throw new Error('The demo data have no mind map')
    const looks = new MapLooks({ entityManager, paper, getPictureSize })
    for (const styleId of styleIds) {
      const engine = layOutMap(entityManager, paper, styleId, looks)
      for (const ground of ['light', 'dark'] as const) {
        if (!engine) continue
        const file = `${FOLDER}/${styleId}-${index === 0 ? '' : 'scripts-'}${ground}.svg`
        paper.set('dark', ground === 'dark')
        writeFileSync(file, drawMap(engine, looks))
        process.stdout.write(`${file}\n`)
      }
    }
  }
}

const wanted = process.argv.slice(2)
drawMaps(wanted.length > 0 ? wanted : Object.keys(StyleManager.Styles)).then(
  () => process.exit(0),
  (error) => {
    console.error(error)
    process.exit(1)
  },
)
