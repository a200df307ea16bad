import type { BoardRow } from '../createBoard'

const steps = [
  'Agree on the pages',
  'Take the photos',
  'Write the texts',
  'Lay out all pages',
  'Two people read everything',
  'Print 3,000 copies',
  'Send it to our customers',
] as const

const [pages, photos, texts, layout, reading, print, send] = steps

/** A chain of steps that wait for each other, looked at along the calendar. */
export const catalogueSchedule: BoardRow = {
  key: 'catalogue schedule',
  name: 'Spring Catalogue: Schedule',
  members: ['aiko', 'ellen', 'priya', 'grace'],
  created: 20,
  touched: 1.2,
  theme: 'NEON',
  more: {
    defaultView: 'GANTT',
    autoUpdateDependantTaskDates: true,
    thumbnailPalette: 'PALETTE_33',
  },
  categories: [
    {
      name: 'Make',
      style: 8,
      tasks: [
        {
          name: pages,
          status: 'COMPLETED',
          completed: 4,
          assigned: ['aiko', 'ellen'],
          start: -12,
          due: -5,
        },
        {
          name: photos,
          status: 'IN_PROGRESS',
          percent: 30,
          assigned: ['aiko'],
          start: -4,
          due: 9,
          tags: ['photos'],
          files: ['chair.png', 'sideboard.png', 'lamp.png'],
        },
        {
          name: texts,
          status: 'IN_PROGRESS',
          percent: 10,
          assigned: ['ellen', 'grace'],
          start: -1,
          due: 11,
          zones: { ellen: 'NEXT' },
          notes: '<p>Short sentences. <i>No “timeless”, no “iconic”.</i></p>',
          files: ['texts-last-year.pdf'],
        },
        { name: layout, assigned: ['aiko'], start: 12, due: 24, size: 'LARGE' },
        { name: reading, assigned: ['priya', 'grace'], start: 25, due: 28 },
      ],
    },
    {
      name: 'Print and send',
      style: 3,
      tasks: [
        { name: print, assigned: ['priya'], start: 31, due: 40, importance: 'HIGH' },
        { name: send, assigned: ['grace'], start: 41, due: 45, milestone: true },
      ],
    },
  ],
  dependencies: [
    [pages, photos],
    [pages, texts],
    [photos, layout],
    [texts, layout],
    [layout, reading],
    [reading, print],
    [print, send],
  ],
}
