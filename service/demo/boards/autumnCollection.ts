import type { BoardRow } from '../createBoard'
import { boathouseNotes } from '../notes/boathouse'

export const autumnCollection: BoardRow = {
  key: 'autumn',
  name: 'Autumn Collection',
  members: [
    'ellen',
    ['priya', 'ADMIN'],
    'tomas',
    'aiko',
    ['grace', 'ASSIGNED_TASKS'],
    ['jonas', 'READ_ONLY'],
  ],
  created: 60,
  touched: 0.1,
  more: { imageId: 'chair', thumbnailPalette: 'PALETTE_27', autoUpdateDependantTaskDates: true },
  categories: [
    {
      name: 'Design',
      style: 3,
      tasks: [
        {
          name: 'Choose the three woods of the collection',
          status: 'COMPLETED',
          created: 55,
          completed: 20,
          assigned: ['ellen', 'tomas'],
          tags: ['wood'],
          checklist: [
            'x Ask for oak samples',
            'x Ask for ash samples',
            'x Oil all of them and compare',
          ],
          comments: [['tomas', 'Ash, oak and a little smoked oak for the handles. Decided!', 482]],
        },
      ],
      categories: [
        {
          name: 'Sketches',
          tasks: [
            {
              name: 'Sketch the reading chair',
              status: 'IN_PROGRESS',
              percent: 60,
              assigned: ['aiko'],
              start: -6,
              due: 1,
              size: 'LARGE',
              picture: 'chair',
              notes:
                '<p>A chair for <b>one person and one book</b>. Deep enough to curl up in, low arms, and a place for a cup.</p><ul><li>Seat height 41 cm</li><li>No visible screws</li><li>Has to fit through an 80 cm door</li></ul>',
              checklist: [
                'x Seat and back',
                'x Arms',
                'Side shelf for the cup',
                'Drawing to scale',
              ],
              comments: [
                ['priya', 'I love the low arms. Could the shelf swing away?', 30],
                ['aiko', 'Good idea, I will try it in the next version.', 28],
              ],
            },
            {
              name: 'Sketch the hall bench with a shoe rack',
              assigned: ['aiko'],
              due: 6,
              tags: ['new idea'],
            },
          ],
        },
        {
          name: 'Prototypes',
          tasks: [
            {
              name: 'Build the first prototype of the sideboard',
              status: 'IN_PROGRESS',
              percent: 80,
              assigned: ['tomas'],
              start: -9,
              due: -1,
              importance: 'VHIGH',
              urgency: 'VHIGH',
              tags: ['wood'],
              picture: 'sideboard',
              zones: { tomas: 'NOW' },
              comments: [['tomas', 'The left door drags a little. One more day.', 5]],
            },
            {
              name: 'Test how the sideboard doors wear',
              assigned: ['tomas', 'grace'],
              start: 1,
              due: 4,
              checklist: [
                'Open and close 2,000 times',
                'Check the hinges',
                'Write down what gave way',
              ],
            },
          ],
        },
      ],
    },
    {
      name: 'Production',
      style: 6,
      tasks: [
        {
          name: 'Order oak for the first thirty tables',
          assigned: ['ellen'],
          due: [0, '15:00'],
          importance: 'HIGH',
          urgency: 'HIGH',
          tags: ['wood', 'suppliers'],
          zones: { ellen: 'NOW' },
          links: [['Price list of the sawmill', 'https://example.com/oak-prices']],
          comments: [['priya', 'They close at four today.', 3]],
        },
        {
          name: 'Find a second workshop for upholstery',
          status: 'ON_HOLD',
          assigned: ['priya'],
          tags: ['suppliers'],
          comments: [['priya', 'On hold until we know how many chairs we need.', 70]],
        },
        {
          name: 'Write the assembly instructions',
          assigned: ['grace'],
          due: 12,
          size: 'LARGE',
          checklist: ['Side table', 'Sideboard', 'Reading chair'],
        },
      ],
    },
    {
      name: 'Photography',
      style: 9,
      tasks: [
        {
          name: 'Book the photographer',
          status: 'COMPLETED',
          completed: 1,
          assigned: ['priya'],
          tags: ['photos'],
          comments: [['priya', 'Lucia has time for two days.', 26]],
        },
        {
          name: 'Photo shoot in the old boathouse',
          assigned: ['priya', 'ellen', 'aiko'],
          start: [8, '08:30'],
          due: [9, '17:00'],
          milestone: true,
          tags: ['photos'],
          picture: 'boathouse',
          notes: boathouseNotes,
          importantDates: [['Van has to be packed', [7, '16:00']]],
          checklist: ['Rent a van', 'Rugs and lamps', 'Flowers', 'Lunch for eight'],
        },
        {
          name: 'Choose the pictures for the catalogue',
          assigned: ['ellen', 'aiko'],
          start: 10,
          due: 13,
          tags: ['photos'],
          comments: [
            ['aiko', 'I have forty so far, which is thirty too many.', 55],
            ['aiko', '@ellen, shall we go through them together on the way back?', 29],
            ['aiko', '@ellen, or over lunch?', 28],
          ],
        },
      ],
    },
    {
      name: 'In the shop',
      style: 1,
      tasks: [
        {
          name: 'Side table in ash',
          status: 'COMPLETED',
          created: 50,
          completed: 6,
          assigned: ['tomas'],
          picture: 'table',
        },
        {
          name: 'Coat hooks from offcuts',
          status: 'ARCHIVED',
          created: 58,
          completed: 15,
          assigned: ['grace'],
        },
      ],
    },
  ],
  tasks: [
    {
      name: 'Find a name for the collection',
      urgency: 'HIGH',
      due: 3,
      comments: [['aiko', '“Slow Evenings”?', 20]],
    },
  ],
  dependencies: [
    ['Build the first prototype of the sideboard', 'Test how the sideboard doors wear'],
    ['Photo shoot in the old boathouse', 'Choose the pictures for the catalogue'],
  ],
}
