/*
 * Lists the map drawings of the gallery: seven styles, each shown whole, near and near in the
 * dark, then single cases such as lines, pictures, selection and size. A section is MapView with
 * its props already bound, and each MapView builds a map of its own, apart from the store given to
 * withStore.
 */
import { createMap } from './maps/createMap'
import { createLargeMap, lines, opening } from './maps/examples'
import { MapView, type MapViewProps } from './maps/MapView'
import { withStore } from './page/Gallery'

/**
 * The options are spread last, so they can replace the opening branches. The bound props are the
 * first argument; props from the page would arrive second and are not read.
 */
const show = (title: string, options: Partial<MapViewProps> & { styleId: string }) => ({
  title,
  Example: MapView.bind(null, { branches: opening, ...options }),
})

const STYLES = ['box', 'speed', 'line', 'direction', 'descendingColour', 'dsa', 'organic']

const { engine } = createMap({ styleId: 'box', branches: [] }, () => null)

const large = createLargeMap(1000)

/**
 * The ids count places from zero: idea-3-1 is the second child of the fourth branch, Floor, and
 * idea-0-2 is The sawmill.
 */
export const sections = withStore(engine.entityManager, [
  ...STYLES.flatMap((styleId) => [
    show(`Whole ${styleId}`, { styleId }),
    show(`Near ${styleId}`, { styleId, zoom: 0.6, centreId: 'idea-2' }),
    show(`Near ${styleId}, dark`, { styleId, isDark: true, zoom: 0.6, centreId: 'idea-2' }),
  ]),
  show('Lines', { styleId: 'line', branches: lines }),
  show('Organic lines', { styleId: 'organic', branches: lines, zoom: 0.7 }),
  show('Pictures and cards', { styleId: 'box', zoom: 0.7, centreId: 'idea-3-1' }),
  show('Pictures on lines', { styleId: 'organic_v2', zoom: 0.7, centreId: 'idea-3-1' }),
  show('Sticker', { styleId: 'box', zoom: 0.7, idea: { sticker: 'rocket' }, activeId: 'idea' }),
  show('Active box', { styleId: 'box', zoom: 1, centreId: 'idea-0-2', activeId: 'idea-0-2' }),
  show('Active card', { styleId: 'box', zoom: 1, centreId: 'idea-3-2', activeId: 'idea-3-2' }),
  show('Active line', { styleId: 'organic', zoom: 0.8, centreId: 'idea-2', activeId: 'idea-2' }),
  show('Selected', {
    ...{ styleId: 'organic', isDark: true, zoom: 0.7, centreId: 'idea-2' },
    selectedIds: ['idea', 'idea-2', 'idea-2-0'],
  }),
  show('1,000 branches', { styleId: 'box', branches: large }),
  show('1,000 branches, near', { styleId: 'organic', branches: large, zoom: 0.5 }),
  show('1,000 organic branches', { styleId: 'organic', branches: large }),
  show('Ground', { styleId: 'organic', hasSheet: false }),
])
