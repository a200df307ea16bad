import { memo, useSyncExternalStore } from 'react'
import { Path } from 'react-native-svg'
import type { FarMap, FarPath, FarPortion } from '../../../../layout/drawing/FarMap'

/** Thinner lines, in pixels of the screen, can hardly be seen. */
export const MIN_WIDTH = 0.6

const drawPath = ({ path, fill, stroke, width, opacity }: FarPath, zoom: number) => (
  <Path
    key={[fill, stroke, width, opacity].join()}
    d={path}
    fill={fill}
    stroke={stroke}
    strokeWidth={Math.max(width, MIN_WIDTH / zoom)}
    fillOpacity={opacity}
    strokeOpacity={opacity}
  />
)

interface PathsProps {
  paths: readonly FarPath[]
  zoom: number
}

const Paths = memo(({ paths, zoom }: PathsProps) => paths.map((path) => drawPath(path, zoom)))

const drawPortions = (portions: readonly FarPortion[], part: keyof FarPortion) =>
  portions.map((portion, i) => ({ key: `${part} ${i}`, paths: portion[part] }))

/** The whole map as it is seen from far away, as far as it has been drawn. */
export function FarPaths({ far, zoom }: { far: FarMap; zoom: number }) {
  const portions = useSyncExternalStore(far.subscribe, far.get)
  const all = [...drawPortions(portions, 'lines'), ...drawPortions(portions, 'contents')]
  return all.map(({ key, paths }) => <Paths key={key} paths={paths} zoom={zoom} />)
}
