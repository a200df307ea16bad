import type { BoardRow } from '../createBoard'
import { documentId } from '../documents'

/**
 * One that is over, a template that the team made for itself, one on which nothing lies yet, and the
 * one that belongs to a mind map.
 */
export const otherBoards: BoardRow[] = [
  {
    key: 'fair',
    name: 'Town Fair',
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
            comments: [['emil', 'I can bring them to the printer on my way.', 3100]],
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
  {
    key: 'next-year',
    name: 'Plans for Next Year',
    members: ['ellen', 'priya'],
    created: 2,
    touched: 1.9,
    more: { thumbnailPalette: 'PALETTE_37' },
    categories: [],
  },
  {
    key: 'opening tasks',
    name: 'Opening Day',
    members: ['priya', 'ellen', 'grace', 'jonas', 'aiko'],
    created: 16,
    touched: 1.5,
    more: { parentBoardId: documentId('opening') },
    categories: [],
    tasks: [
      { name: 'Borrow glasses from the café', assigned: ['grace'], due: 20 },
      { name: 'Write to the neighbours', assigned: ['ellen'], due: 9, zones: { ellen: 'LATER' } },
    ],
  },
]
