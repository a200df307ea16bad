import type { BoardRow } from '../createBoard'

/** One that is over, and a template that the team made for itself. */
export const otherBoards: BoardRow[] = [
  {
    key: 'fair',
    name: 'Spring Fair',
    members: ['ellen', 'tomas', 'grace'],
    created: 200,
    touched: 90,
    more: { archived: true, thumbnailPalette: 'PALETTE_7' },
    categories: [
      {
        name: 'Stand',
        style: 6,
        tasks: [
          {
            name: 'Build the stand',
            status: 'COMPLETED',
            created: 190,
            completed: 120,
            assigned: ['tomas'],
          },
          {
            name: 'Print the leaflets',
            status: 'COMPLETED',
            created: 180,
            completed: 125,
            assigned: ['grace'],
          },
        ],
      },
    ],
  },
  {
    key: 'new-product',
    name: 'New Product, Step by Step',
    members: ['ellen', 'tomas', 'priya'],
    created: 150,
    touched: 40,
    more: { type: 'TEMPLATE', thumbnailPalette: 'PALETTE_18' },
    categories: [
      {
        name: 'Design',
        style: 3,
        tasks: [
          { name: 'Ask ten customers what they miss' },
          { name: 'Sketch', checklist: ['Three quick ones', 'One to scale'] },
          { name: 'Prototype' },
        ],
      },
      {
        name: 'Make',
        style: 6,
        tasks: [{ name: 'Work out the price' }, { name: 'Order the material' }],
      },
      { name: 'Sell', style: 9, tasks: [{ name: 'Photos' }, { name: 'Text for the shop' }] },
    ],
  },
]
