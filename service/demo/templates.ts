import { addBoard, type BoardRow } from './createBoard'
import { addMap, type MapRow } from './createMap'
import { addWhiteboard, type WhiteboardRow } from './createWhiteboard'
import type { Demo } from './Demo'

/** Made by the service itself and offered to everyone, each in one language. */
const owner = { members: ['tovra' as const], created: 500, touched: 500 }

const boards: BoardRow[] = [
  {
    ...owner,
    key: 'template-launch',
    name: 'Product Launch',
    more: {
      type: 'TOVRA_TEMPLATE',
      language: 'en',
      caption: 'From the first idea to the first customer.',
    },
    categories: [
      {
        name: 'Plan',
        style: 3,
        tasks: [
          { name: 'Who is it for?' },
          { name: 'Set the date' },
          { name: 'Agree on a budget' },
        ],
      },
      {
        name: 'Prepare',
        style: 6,
        tasks: [{ name: 'Pictures' }, { name: 'Price list' }, { name: 'Tell the press' }],
      },
      {
        name: 'Launch',
        style: 9,
        tasks: [{ name: 'Open the doors', milestone: true }, { name: 'Thank everyone' }],
      },
    ],
  },
  {
    ...owner,
    key: 'template-lancement',
    name: 'Lancement de produit',
    more: {
      type: 'TOVRA_TEMPLATE',
      language: 'fr',
      caption: 'De la première idée au premier client.',
    },
    categories: [
      { name: 'Planifier', style: 3, tasks: [{ name: 'Pour qui ?' }, { name: 'Fixer la date' }] },
      { name: 'Lancer', style: 9, tasks: [{ name: 'Ouvrir les portes', milestone: true }] },
    ],
  },
]

const maps: MapRow[] = [
  {
    ...owner,
    key: 'template-decision',
    name: 'A Decision',
    themeId: 'speed',
    more: { type: 'TOVRA_TEMPLATE', language: 'en' },
    branches: [
      ['For', ['Reason one', 'Reason two']],
      ['Against', ['Reason one']],
      ['What if we wait?'],
      ['Who can help?'],
    ],
  },
  {
    ...owner,
    key: 'template-story',
    name: 'A Story',
    themeId: 'organic_v2',
    layoutType: 'PARTIAL',
    more: { type: 'TOVRA_ORGANIC_TEMPLATE', language: 'en' },
    branches: [
      ['Who', ['Hero', 'Friend', 'Enemy']],
      ['Where'],
      ['What goes wrong'],
      ['How it ends'],
    ],
  },
  {
    ...owner,
    key: 'template-seasons',
    name: 'Four Seasons',
    themeId: 'radial',
    more: { type: 'TOVRA_RADIAL_TEMPLATE', language: 'en' },
    branches: ['Spring', 'Summer', 'Autumn', 'Winter'],
  },
]

const whiteboards: WhiteboardRow[] = [
  {
    ...owner,
    key: 'template-review',
    name: 'Looking Back',
    more: { type: 'TOVRA_TEMPLATE', language: 'en' },
    items: ['Went well', 'Went badly', 'We will try'].map((text, at) => ({
      key: text,
      type: 'section',
      text,
      x: 20 + at * 420,
      y: 20,
      width: 400,
      height: 480,
    })),
  },
]

export function addTemplates(demo: Demo): void {
  for (const board of boards) addBoard(demo, board)
  for (const map of maps) addMap(demo, map)
  for (const whiteboard of whiteboards) addWhiteboard(demo, whiteboard)
}
