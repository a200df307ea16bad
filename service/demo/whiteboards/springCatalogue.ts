import { type ItemRow, itemId, type WhiteboardRow } from '../createWhiteboard'
import { documentId } from '../documents'
import { BLUE, drawing, GREEN, note, PINK, YELLOW } from './items'

const KEY = 'catalogue'

/** Things of one kind that lie on a pile. */
const collect = (pile: ItemRow, items: ItemRow[]): ItemRow[] => [
  { ...pile, more: { ...pile.more, group: true } },
  ...items.map((item, at) => ({
    ...item,
    parent: pile.key,
    more: { ...item.more, listPosition: at + 1 },
  })),
]

const pages: ItemRow[] = [
  {
    key: 'pages',
    type: 'section',
    text: 'Pages 2 to 9',
    x: 40,
    y: 120,
    width: 900,
    height: 560,
    more: { fill: '#F1FBEA', stroke: '#CAF0B3' },
  },
  note('cover', 'Cover: the reading chair at a window', 30, 80, YELLOW, 'pages'),
  {
    ...note('story', 'Two pages on how an ash becomes a chair', 250, 80, YELLOW, 'pages'),
    votes: ['ellen', 'priya', 'tomas'],
    more: {
      stroke: YELLOW,
      boxShape: 'folded',
      tinymceNotes:
        '<p>One ash, felled in <b>November</b>. We follow it until somebody sits on it.</p><ol><li>The tree</li><li>The boards, two years later</li><li>The workshop</li><li>A window in the morning</li></ol>',
    },
    comments: [
      ['tomas', 'I can show the steps in the workshop, @aiko. Bring the camera.', 28],
      ['aiko', 'Tuesday?', 27, { reactions: [['tomas', '👍']] }],
      ['aiko', 'I need an hour, and the good lamp.', 26.9],
      ['ellen', 'The lamp is in the shop until Monday.', 3],
    ],
  },
  {
    key: 'shot',
    type: 'image',
    x: 480,
    y: 80,
    width: 380,
    height: 238,
    picture: 'chair',
    parent: 'pages',
  },
  { key: 'to write', type: 'list', text: 'Still to write', x: 30, y: 300, parent: 'pages' },
  ...['Prices', 'A line about each wood', 'Who we are, in five sentences'].map(
    (text, at): ItemRow => ({
      key: `write ${at}`,
      type: 'list_item',
      text,
      parent: 'to write',
      more: { listPosition: at + 1, layer: 1 },
    }),
  ),
]

const piles: ItemRow[] = [
  ...collect(
    { key: 'ideas', type: 'note', text: 'Headlines', x: 1000, y: 120, width: 280, height: 180 },
    [
      note('sit', 'Sit down.', 0, 0, PINK),
      note('slow', 'Slow evenings', 0, 0, GREEN),
      note('wood', 'It was a tree\nfor ninety years', 0, 0, BLUE),
    ],
  ),
  ...collect(
    {
      key: 'photos',
      type: 'image',
      text: 'Photos so far',
      x: 1000,
      y: 380,
      width: 360,
      height: 180,
    },
    ['sideboard', 'table', 'bench', 'lamp', 'workshop'].map((picture) => ({
      key: `photo ${picture}`,
      type: 'image',
      picture,
    })),
  ),
  ...collect(
    { key: 'papers', type: 'attachment', text: 'From the printer', x: 1000, y: 600, width: 320 },
    [
      { key: 'offer', type: 'attachment', file: 'offer-printer.pdf' },
      { key: 'paper samples', type: 'attachment', file: 'paper-samples.pdf' },
      {
        key: 'printer',
        type: 'link',
        link: { url: 'https://example.com/printer', title: 'The printer in Dock Lane' },
      },
    ],
  ),
]

const drawings: ItemRow[] = [
  drawing('shape', 'triangle', [1420, 130], [180, 150]),
  drawing('arrow', 'pointer', [1420, 320], [190, 110]),
  drawing('annotation', 'underline', [60, 70], [300, 50]),
  { key: 'way', type: 'flowchart', text: 'From photo to page', x: 1420, y: 470, picture: 'steps' },
  { key: 'sketch', type: 'sketch', x: 1740, y: 130, width: 260, height: 160, picture: 'circle' },
  {
    key: 'document',
    type: 'document',
    text: 'Draft of the texts',
    x: 1740,
    y: 330,
    width: 280,
    height: 280,
  },
]

const cards: ItemRow[] = (
  [
    ['project', 'autumn', 'Autumn Collection'],
    ['paper', 'range', 'Everything We Make'],
    ['project_board', 'window', 'Shop Window'],
  ] as const
).map(([type, key, text], at) => ({
  key: `card ${key}`,
  type,
  text,
  x: 40 + at * 300,
  y: 740,
  more: { referencedEntityId: documentId(key) },
}))

const files: ItemRow[] = [
  { key: 'paper sizes', type: 'attachment', x: 1420, y: 680, file: 'paper-samples.pdf' },
  {
    key: 'catalogues',
    type: 'link',
    x: 1600,
    y: 680,
    picture: 'bench',
    link: {
      url: 'https://example.com/catalogues',
      title: 'Catalogues worth keeping',
      description: 'What makes people leave one on the table.',
    },
  },
]

const arrows: ItemRow[] = [
  {
    key: 'tied',
    type: 'arrow',
    more: {
      data: {
        start: itemId(KEY, 'ideas'),
        end: itemId(KEY, 'photos'),
        startArrowType: 'dot',
        endArrowType: 'standard',
        lineStyle: 'dashed',
        stroke: '#F5B500',
      },
    },
  },
  {
    key: 'loose',
    type: 'arrow',
    more: {
      data: { start: { x: 960, y: 700 }, end: { x: 900, y: 760 }, endArrowType: 'barbed' },
    },
  },
]

/** Holds something of every kind that a whiteboard can hold. */
export const springCatalogue: WhiteboardRow = {
  key: KEY,
  name: 'Spring Catalogue',
  members: ['aiko', 'ellen', 'priya', 'tomas', ['jonas', 'READ_ONLY']],
  created: 12,
  touched: 0.6,
  more: { thumbnailPalette: 'PALETTE_33', description: 'Twenty-four pages, on rough paper.' },
  items: [
    {
      key: 'title',
      type: 'text',
      text: 'Spring catalogue: 24 pages, on rough paper',
      x: 60,
      y: 20,
      width: 760,
      styles: ['BOLD', 'fontsize-24'],
      more: { pinned: true },
    },
    ...pages,
    ...piles,
    ...drawings,
    ...cards,
    ...files,
    {
      ...note('deadline', 'No layout before all texts are there. Don’t move!', 1000, 840, PINK),
      more: { stroke: PINK, boxShape: 'speech-rounded', locked: true },
    },
    ...arrows,
  ],
}
