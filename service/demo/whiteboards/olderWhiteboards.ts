import type { WhiteboardRow } from '../createWhiteboard'
import { GREEN, note, PINK } from './items'

/** One that is looked at once a year, one that is over, and one on which nothing lies yet. */
export const olderWhiteboards: WhiteboardRow[] = [
  {
    key: 'retro',
    name: 'How Was the Town Fair?',
    members: ['tomas', 'ellen', 'grace'],
    created: 85,
    touched: 80,
    more: { thumbnailPalette: 'PALETTE_28' },
    items: [
      {
        key: 'good',
        type: 'section',
        text: 'Good',
        x: 20,
        y: 20,
        width: 460,
        height: 480,
        more: { fill: '#F1FBEA' },
      },
      {
        key: 'bad',
        type: 'section',
        text: 'Next time',
        x: 520,
        y: 20,
        width: 460,
        height: 480,
        more: { fill: '#FDF3EC' },
      },
      note('sold', 'All side tables\nsold on Saturday', 30, 80, GREEN, 'good'),
      note('talks', 'Long talks with\nthree cafés', 240, 80, GREEN, 'good'),
      note('cards', 'We ran out of cards', 30, 80, PINK, 'bad'),
      note('stand', 'The stand took\nfive hours to build', 240, 80, PINK, 'bad'),
    ],
  },
  {
    key: 'old shop',
    name: 'Old Shop: Where Things Stand',
    members: ['priya', 'ellen', 'jonas'],
    created: 380,
    touched: 120,
    more: { thumbnailPalette: 'PALETTE_21', archived: true },
    items: [
      { key: 'plan', type: 'image', x: 20, y: 20, width: 480, height: 300, picture: 'floor plan' },
      note('till', 'The till, out of the sun', 540, 20, GREEN),
    ],
  },
  {
    key: 'blank whiteboard',
    name: 'Workshop Safety',
    members: ['tomas', 'ellen'],
    created: 3,
    touched: 2.8,
    more: { thumbnailPalette: 'PALETTE_35' },
    items: [],
  },
]
