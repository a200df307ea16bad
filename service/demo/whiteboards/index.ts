import type { ItemRow, WhiteboardRow } from '../createWhiteboard'
import { itemId } from '../createWhiteboard'
import { documentId } from '../documents'
import { BLUE, GREEN, note, PINK, YELLOW } from './items'
import { olderWhiteboards } from './olderWhiteboards'
import { springCatalogue } from './springCatalogue'

const arrow = (key: string, start: string, end: string): ItemRow => ({
  key,
  type: 'arrow',
  more: {
    data: { start: itemId('window', start), end: itemId('window', end), endArrowType: 'standard' },
  },
})

export const whiteboards: WhiteboardRow[] = [
  {
    key: 'window',
    name: 'Shop Window',
    members: ['ellen', 'priya', 'aiko', 'grace'],
    created: 18,
    touched: 0.3,
    more: { thumbnailPalette: 'PALETTE_9' },
    items: [
      {
        key: 'title',
        type: 'text',
        text: 'What do people see when they walk past?',
        x: 40,
        y: 20,
        width: 640,
        styles: ['BOLD', 'fontsize-24'],
      },
      {
        key: 'left',
        type: 'section',
        text: 'Left window',
        x: 40,
        y: 110,
        more: { fill: '#F4F8FB', stroke: '#D4E2ED' },
      },
      note('lamp', 'One warm lamp,\non until midnight', 40, 90, YELLOW, 'left'),
      note('chair', 'The reading chair', 270, 90, GREEN, 'left'),
      note('books', 'Ask the bookshop\nfor a pile of books', 500, 90, PINK, 'left'),
      { key: 'shopping', type: 'list', text: 'To buy', x: 40, y: 290, parent: 'left' },
      ...['Dimmer', 'Wool blanket', 'Two plants that survive anything'].map(
        (text, at): ItemRow => ({
          key: `buy ${at}`,
          type: 'list_item',
          text,
          parent: 'shopping',
          more: { listPosition: at + 1, layer: 1 },
        }),
      ),
      note('door', 'Door handle\nmade of oak', 860, 150, BLUE),
      note('hours', 'Opening hours large enough to read', 860, 380, BLUE),
      arrow('arrow', 'door', 'hours'),
      { key: 'photo', type: 'image', x: 1100, y: 150, picture: 'boathouse' },
      {
        key: 'link',
        type: 'link',
        x: 1100,
        y: 380,
        picture: 'lamp',
        link: {
          url: 'https://example.com/windows',
          title: 'Small shops, big windows',
          description: 'Twelve shop windows that people remember.',
        },
      },
      {
        key: 'board',
        type: 'project',
        text: 'New Shop on Harbour Street',
        x: 40,
        y: 680,
        more: { referencedEntityId: documentId('shop') },
      },
      {
        key: 'map',
        type: 'paper',
        text: 'What Makes a Good Chair?',
        x: 340,
        y: 680,
        more: { referencedEntityId: documentId('chair') },
      },
    ],
  },
  springCatalogue,
  ...olderWhiteboards,
]
