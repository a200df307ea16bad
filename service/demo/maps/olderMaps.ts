import type { MapRow } from '../createMap'

/** What is finished, kept or only begun, each in another style. */
export const olderMaps: MapRow[] = [
  {
    key: 'names',
    name: 'Names for the New Shop',
    members: ['ellen', 'priya', 'grace', 'aiko'],
    created: 48,
    touched: 14,
    themeId: 'box',
    more: {
      thumbnailPalette: 'PALETTE_34',
      dark: true,
      backgroundColor: '#3A3A3C',
      captureMode: true,
    },
    branches: [
      ['After the street', ['Harbour Street 9', 'The Harbour'], { votes: ['grace'] }],
      ['After us', ['Juniper Lane', 'Juniper by the Sea'], { votes: ['ellen', 'priya', 'aiko'] }],
      ['Something with trees', ['Under the Ash', 'Heartwood']],
    ],
    ideas: ['The Green Door', 'Sit Down!', 'Plank', 'Ask the children'],
  },
  {
    key: 'fair map',
    name: 'Town Fair: the Stand',
    members: ['tomas', 'ellen', 'grace'],
    created: 190,
    touched: 88,
    themeId: 'direction',
    more: { thumbnailPalette: 'PALETTE_7', archived: true },
    branches: [
      ['Bring', ['Side tables', 'One garden bench', 'Cards']],
      ['Build', ['Two hours', 'Screws, no nails']],
      ['Sell', ['Take orders', 'Nothing on credit']],
    ],
  },
  {
    key: 'winter',
    name: 'Ein ruhiger Winter',
    members: ['jonas', 'ellen'],
    created: 30,
    touched: 29,
    themeId: 'descendingColour',
    layoutType: 'NONE',
    more: { thumbnailPalette: 'PALETTE_2', voting: false },
    branches: ['Werkstatt streichen', 'Maschinen warten', ['Ausschlafen', ['Auch die Säge']]],
  },
  {
    key: 'blank map',
    name: 'Catalogue for Next Spring',
    members: ['aiko', 'ellen'],
    created: 1,
    touched: 0.9,
    themeId: 'freehand',
    more: { thumbnailPalette: 'PALETTE_30' },
    branches: [],
  },
]
