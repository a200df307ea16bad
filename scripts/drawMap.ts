// npm run maps [STYLE …]: draws the mind maps of the demo data, joined into one, in each style, on a
// light and on a dark ground.
import { mkdirSync, writeFileSync } from 'node:fs'
import type { LayoutManager } from '../src/layout/engine/LayoutManager'
import type { LayoutNode } from '../src/layout/engine/types'
import { StyleManager } from '../src/layout/styles/StyleManager'
import { ThemeColorStyle } from '../src/layout/text/branchColours'
import { drawBox, type MapLook } from './maps/drawBox'
import { drawLabel, drawLine } from './maps/drawLine'
import { layOutMap } from './maps/layOutMap'
import { loadDemoMap } from './maps/loadDemoMap'

const FOLDER = 'pictures/maps'
/** Pictures may stand beyond the outermost branches. */
const MARGIN = 150

function getLook({ entityManager, mindMap: paper }: LayoutManager, isDark: boolean): MapLook {
  const light = paper.getThemeId() === 'dsa' ? ThemeColorStyle.DSA : ThemeColorStyle.LIGHT
  return { entityManager, paper, ground: isDark ? ThemeColorStyle.DARK : light }
}

/** All lines first, so that none runs through a text; then deeper boxes below those they hang on. */
function drawNodes(look: MapLook, nodes: LayoutNode[]): string {
  const lines = nodes.flatMap((node) => (node.parent ? drawLine(look, node, node.parent) : []))
  const boxes = nodes.filter((node) => !node.parent || node.model.isBoxBranch())
  const labels = nodes.flatMap((node) => (node.parent ? drawLabel(look, node, node.parent) : []))
  return [...lines, ...boxes.map((node) => drawBox(look, node)).reverse(), ...labels].join('\n')
}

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

function drawMap(engine: LayoutManager, isDark: boolean): string {
  const { mapBounds, mindMap, node } = engine
  if (!node || !mapBounds) throw new Error('There is no map')
  const [x, y] = [mapBounds.x - MARGIN, mapBounds.y - MARGIN]
  const [width, height] = [mapBounds.width + 2 * MARGIN, mapBounds.height + 2 * MARGIN]
  const ground = isDark ? StyleManager.DARK_BACKGROUND_COLOUR : mindMap.get('backgroundColor')
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${x} ${y} ${width} ${height}" font-family="Open Sans">
<style>${FONTS.join('\n')}</style>
<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${ground}"/>
${drawNodes(getLook(engine, isDark), engine.flattenTree(node))}</svg>`
}

async function drawMaps(styleIds: string[]): Promise<void> {
  // What the app logs is of no use here.
  console.log = () => {}
  console.warn = () => {}
  const { entityManager, paperId } = await loadDemoMap()
  const paper = entityManager.getCollection('PAPER').get(paperId)
  if (!paper) throw new Error('The demo data have no mind map')
  mkdirSync(FOLDER, { recursive: true })
  for (const styleId of styleIds) {
    const engine = layOutMap(entityManager, paper, styleId)
    for (const ground of ['light', 'dark'] as const) {
      if (!engine) continue
      const file = `${FOLDER}/${styleId}-${ground}.svg`
      writeFileSync(file, drawMap(engine, ground === 'dark'))
      process.stdout.write(`${file}\n`)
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
