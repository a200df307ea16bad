import type { TextProperties } from '../../models/maps/branchAttributes'
import type { PropertyList } from './PropertyList'

/** The texts of each depth, from the central idea on, in these sizes. */
export const createTextProperties = (...sizes: number[]): PropertyList<TextProperties> =>
  Object.fromEntries(
    sizes.map((size, depth) => [
      depth,
      [{ family: 'OpenSans', size, weight: 'normal', style: 'normal', align: 'center' }],
    ]),
  )
