// node scripts/run.mjs scripts/svgIcons/build.ts: outlines the vector icons of the table in
// drawings.ts, each as large as its view box.
import { writeFileSync } from 'node:fs'
import { type SvgIconName, svgDrawings } from '../../src/ui/icons/svgDrawings'
import type { PathKit } from '../iconFont/outline'
import { installTools } from '../iconFont/tools'
import { drawings } from './drawings'

const OUTLINES = 'assets/icons/outlines.json'

type Bounds = Record<'fLeft' | 'fTop' | 'fRight' | 'fBottom', number>
type MeasuredPath = ReturnType<PathKit['FromSVGString']> & { computeTightBounds(): Bounds }

async function buildOutlines(): Promise<void> {
  const { kit, outline } = await installTools()
  const outlines = Object.entries(drawings).map(([name, drawing]) => {
    const path = kit.FromSVGString(outline(drawing)) as MeasuredPath
    return [name, fillBox(path, svgDrawings[name as SvgIconName].viewBox)]
  })
  writeFileSync(OUTLINES, `${JSON.stringify(Object.fromEntries(outlines), null, 2)}\n`)
}

/** Makes a path as large as its view box and puts it in the middle. */
function fillBox(path: MeasuredPath, viewBox: string): string {
  const [, , width = 0, height = 0] = viewBox.split(' ').map(Number)
  const { fLeft, fTop, fRight, fBottom } = path.computeTightBounds()
  const size = Math.min(width / (fRight - fLeft), height / (fBottom - fTop))
  const x = width / 2 - (size * (fLeft + fRight)) / 2
  const y = height / 2 - (size * (fTop + fBottom)) / 2
  const fitted = path.transform(size, 0, x, 0, size, y, 0, 0, 1).toSVGString()
  return fitted.replaceAll(/-?\d*\.\d+(e-?\d+)?/g, (number) =>
    String(Number(Number(number).toFixed(2))),
  )
}

buildOutlines().catch((error) => {
  console.error(error)
  process.exit(1)
})
