import type { SvgIconName } from '../../src/ui/icons/svgDrawings'
import { box, type Drawing, disc, fill, pen, signed } from '../iconFont/drawing'

/** A hole: its line runs against the one around it. */
const hole = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 0 0 ${2 * radius} 0a${radius} ${radius} 0 0 0 ${-2 * radius} 0z`

const oval = (x: number, y: number) => `M${x} ${y}a4.6 3 0 0 1 9.2 0a4.6 3 0 0 1-9.2 0z`

const serifT =
  'M0 0h21.4v6.4h-2.2c-.4-2.8-1.4-3.8-4-3.8h-2.6v16.6c0 1.8.6 2.2 3 2.4V24H5.8v-2.4c2.4-.2 3-.6 3-2.4V2.6H6.2c-2.6 0-3.6 1-4 3.8H0z'

/** What each vector icon shows. Each is made as large as its place, so only proportions count. */
export const drawings: Partial<Record<SvgIconName, Drawing>> = {
  'wb-note': [
    pen(
      'M3.5 1h17A2.5 2.5 0 0 1 23 3.5V14l-6.6 6.6H3.5A2.5 2.5 0 0 1 1 18.1V3.5A2.5 2.5 0 0 1 3.5 1z',
      1.8,
    ),
    pen('M22.6 14h-4.2a2 2 0 0 0-2 2v4.2', 1.8),
    pen('M7.8 10.4v6.4M4.6 13.6H11', 1.8),
  ],
  'wb-list': fill(
    [0, 6.9, 13.8]
      .map((y) => box(0, y, 4.5, 4.5, 1.2) + box(7.5, y + 0.6, 16.5, 3.3, 1.6))
      .join(''),
  ),
  'wb-notes': pen('M2 2h20M2 10.7h20M2 19.4h11', 3.8),
  'wb-image': [
    pen(box(1, 1, 22, 22, 4.5), 2),
    fill(disc(7.8, 7.8, 2.2)),
    fill('M3.8 19.8l5.4-7.2 3.6 4.4 3-3.8 4.6 6.6z'),
  ],
  'wb-text': fill(serifT),
  'wb-attachment': pen(
    'M21.4 11.2l-9.3 9.3a5.6 5.6 0 0 1-8-8l9.4-9.3a3.8 3.8 0 0 1 5.3 5.3l-9.3 9.3a1.9 1.9 0 0 1-2.7-2.7l8.2-8.1',
    1.9,
  ),
  'wb-section': signed(
    [
      pen(box(1.5, 1.5, 21, 21, 3), 2.6),
      pen(box(5.8, 6, 7, 5.4, 1), 1.5),
      fill(box(9.2, 9, 8, 6, 1)),
    ],
    fill(box(10, 10, 14, 14, 3)),
  ),
  'wb-flowchart': [
    fill([0, 8.5, 17].map((x) => box(x, 13.2, 7, 6, 1.6)).join('') + box(8.5, 0, 7, 6, 1.6)),
    pen('M12 5v9M3.5 14v-2.6a1.8 1.8 0 0 1 1.8-1.8h13.4a1.8 1.8 0 0 1 1.8 1.8V14', 1.5),
  ],
  'wb-plus': pen('M12 2v20M2 12h20', 3.4),
  'wb-download': [
    pen('M12 1.6v12M7 9l5 5 5-5', 2.2),
    pen('M1.6 14.4v5.4a2.6 2.6 0 0 0 2.6 2.6h15.6a2.6 2.6 0 0 0 2.6-2.6v-5.4', 2.2),
    fill(disc(14.6, 18.3, 1.2) + disc(18.4, 18.3, 1.2)),
  ],
  'wb-delete': 'trash-can',
  'wb-like': 'thumb-up',
  'wb-lock': 'lock-outline',
  'wb-pin': 'pin',
  'wb-styles': 'brush',
  'wb-public': 'web',
  'wb-whiteboard': [
    pen(box(0.9, 0.9, 22.2, 16.7, 2.6), 1.8),
    fill(box(4, 4, 5.4, 4.2, 1) + box(4, 10.2, 5.4, 4.2, 1)),
    pen(box(12, 4.4, 7.8, 9.6, 1.2), 1.3),
    fill(`M13 13.2l2.4-3.6 1.6 1.8 1-1.2 1.4 3z${disc(17.2, 7.4, 1)}`),
  ],
  'wb-document': pen(
    'M3 .8h9.6L17.2 5.4v16.2a2.2 2.2 0 0 1-2.2 2.2H3a2.2 2.2 0 0 1-2.2-2.2V3A2.2 2.2 0 0 1 3 .8zM12.2 1v3.2a1.6 1.6 0 0 0 1.6 1.6H17',
    1.4,
  ),
  'wb-mindmap': [
    fill([0, 14.8].flatMap((x) => [3, 13.65].map((y) => oval(x, y))).join('')),
    pen('M4.6 3l14.8 10.6M19.4 3L4.6 13.6', 1.5),
  ],
  'wb-project': [
    pen(box(0.8, 0.8, 22.4, 10.35, 3.6), 1.6),
    pen('M4.4 6.2l1.8 1.8 3.4-3.8', 1.6),
    pen('M13 4.5h6.6M13 7.6h4.4', 1.4),
  ],
  'wb-check': pen('M2 10.6l6.8 6.8L22 2', 3.6),
  'wb-chat': fill(
    `M4 1h16a3 3 0 0 1 3 3v11.6a3 3 0 0 1-3 3H8.4L3.2 23a1.3 1.3 0 0 1-2.2-1V4a3 3 0 0 1 3-3z${[6.8, 12, 17.2].map((x) => hole(x, 9.8, 1.5)).join('')}`,
  ),
  filter: fill(
    'M2.6 1h18.8a1.7 1.7 0 0 1 1.3 2.8L15 13.2v7.2a1.6 1.6 0 0 1-.8 1.4l-3 1.7A1.5 1.5 0 0 1 9 22.2v-9L1.3 3.8A1.7 1.7 0 0 1 2.6 1z',
  ),
  'misc-edit': 'pencil',
}
