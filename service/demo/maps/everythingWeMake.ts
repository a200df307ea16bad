import type { BranchRow, MapRow } from '../createMap'

/** Pieces by room, each with the woods it comes in and its widths in centimetres. */
const rooms: Record<string, [piece: string, woods: string, widths: string][]> = {
  Kitchen: [
    ['Dining table', 'Oak, Ash, Walnut', '140, 180, 220'],
    ['Kitchen stool', 'Ash, Beech', '38'],
    ['Corner bench', 'Oak, Larch', '120, 160, 200'],
    ['Spice shelf', 'Offcuts', '40, 60'],
    ['Chopping board', 'Beech, Walnut', '25, 35, 45'],
  ],
  'Living room': [
    ['Reading chair', 'Ash, Smoked oak', '78'],
    ['Side table', 'Ash, Oak, Walnut', '45, 55'],
    ['Sideboard', 'Oak, Smoked oak', '160, 200'],
    ['Bookcase', 'Pine, Oak', '80, 120, 160'],
    ['Footstool', 'Ash', '50'],
  ],
  Bedroom: [
    ['Bed frame', 'Oak, Stone pine', '140, 160, 180'],
    ['Bedside table', 'Oak, Stone pine', '42'],
    ['Wardrobe', 'Pine, Oak', '120, 180'],
    ['Blanket chest', 'Stone pine', '90, 110'],
  ],
  Hall: [
    ['Hall bench with a shoe rack', 'Oak, Ash', '90, 120'],
    ['Coat hooks', 'Offcuts', '60, 90, 120'],
    ['Mirror frame', 'Ash, Walnut', '50, 70'],
    ['Umbrella stand', 'Oak', '28'],
  ],
  Study: [
    ['Writing desk', 'Oak, Ash, Walnut', '120, 150'],
    ['Standing desk', 'Beech, Oak', '140, 160'],
    ['Drawer unit', 'Beech, Oak', '40'],
    ['Letter tray', 'Offcuts', '25'],
  ],
  'Children’s room': [
    ['Toy chest', 'Beech', '80'],
    ['Little table', 'Beech, Pine', '60, 70'],
    ['Little chair', 'Beech, Pine', '30'],
    ['Cot that becomes a bed', 'Beech', '70'],
  ],
  Garden: [
    ['Garden bench', 'Larch, Oak', '120, 150, 180'],
    ['Long table', 'Larch', '200, 260'],
    ['Planter', 'Larch', '40, 80'],
    ['Birdhouse', 'Offcuts', '18'],
  ],
  'Cafés and shops': [
    ['Café table', 'Oak, Ash', '60, 70, 80'],
    ['Stacking chair', 'Ash, Beech', '45'],
    ['Counter', 'Oak, Smoked oak', 'Made to measure'],
    ['Shop shelf', 'Pine, Ash', '90, 120'],
    ['Window bench', 'Oak', 'Made to measure'],
  ],
}

const toWidth = (width: string) => (/^\d/.test(width) ? `${width} cm` : width)

const toPiece = ([piece, woods, widths]: [string, string, string]): BranchRow => [
  piece,
  [...woods.split(', '), ...widths.split(', ').map(toWidth)],
]

/** The whole range at a glance: larger than any screen, with half of the rooms folded. */
export const everythingWeMake: MapRow = {
  key: 'range',
  name: 'Everything We Make',
  members: ['tomas', 'ellen', 'aiko', 'grace'],
  created: 210,
  touched: 2.2,
  themeId: 'speed',
  more: { thumbnailPalette: 'PALETTE_12' },
  branches: Object.entries(rooms).map(([room, pieces], at) => [
    room,
    pieces.map(toPiece),
    { collapsed: at % 4 === 3 },
  ]),
}
