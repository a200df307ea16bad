import type { BoardRow } from '../createBoard'
import type { TaskRow } from '../createTask'

/** What was built for whom, the last one first; by now all of it is archived. */
const orders: [piece: string, customer: string][] = [
  ['Standing desk', 'the school secretary'],
  ['Bedside table', 'Mr Okoye'],
  ['Spice shelf', 'the corner restaurant'],
  ['Bookcase', 'the reading room'],
  ['Toy chest', 'the twins in Mill Lane'],
  ['Window bench', 'the tea house'],
  ['Mirror frame', 'the hairdresser'],
  ['Coat hooks', 'the dance school'],
  ['Dining table', 'the Larsen family'],
  ['Writing desk', 'Dr Amin'],
  ['Café table', 'the swimming pool'],
  ['Wardrobe', 'the guest house'],
  ['Letter tray', 'the town hall'],
  ['Blanket chest', 'Mrs Hale'],
  ['Counter', 'the bicycle shop'],
  ['Birdhouse', 'the kindergarten'],
  ['Bed frame', 'the newlyweds'],
  ['Shop shelf', 'the cheese shop'],
  ['Footstool', 'Mr Weber senior'],
  ['Planter', 'the roof garden'],
  ['Hall bench', 'the dentist'],
  ['Drawer unit', 'the tailor'],
  ['Little table', 'the library'],
  ['Stacking chair', 'the choir'],
  ['Garden bench', 'the allotments'],
  ['Umbrella stand', 'the museum'],
]

const builders = ['tomas', 'ellen', 'grace'] as const

const archived = orders.map(([piece, customer], at): TaskRow => {
  const builder = builders[at % builders.length] ?? 'tomas'
  const completed = 8 + at * 6
  return {
    name: `${piece} for ${customer}`,
    status: 'ARCHIVED',
    created: completed + 12 + (at % 5) * 3,
    completed,
    assigned: [builder],
  }
})

export const customOrders: BoardRow = {
  key: 'orders',
  name: 'Custom Orders',
  members: ['tomas', 'ellen', 'grace'],
  created: 260,
  touched: 7,
  more: { thumbnailPalette: 'PALETTE_24' },
  categories: [
    {
      name: 'On the bench',
      style: 5,
      tasks: [
        {
          name: 'Cradle for Priya’s sister, a surprise!',
          assigned: ['tomas', 'ellen'],
          status: 'IN_PROGRESS',
          percent: 50,
          due: 17,
          followers: ['grace'],
        },
        { name: 'Lectern for the choir', assigned: ['grace'], due: 22 },
      ],
    },
    { name: 'Delivered', style: 12, tasks: archived },
  ],
}
