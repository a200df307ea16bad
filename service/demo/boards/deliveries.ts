import type { BoardRow } from '../createBoard'
import type { TaskRow } from '../createTask'

/** What Ellen has brought to its place lately: how many days ago, the last one first. */
const delivered = (
  [
    ['Stool for the harbour master', 0.1],
    ['Two shelves for the bakery', 0.2],
    ['New hinge for the notary’s cupboard', 1.2],
    ['Flower boxes for the town hall', 2.1],
    ['Mirror back to the hairdresser', 2.2],
    ['High chair for Table 4 of the café', 3.3],
    ['Coat stand for the dentist', 4.4],
    ['Six trays for the pharmacy', 6.2],
    ['Bench for the bus stop in Mill Lane', 8.1],
    ['Wobbly table of the sailing club', 9.3],
    ['Desk for the new doctor', 11.2],
    ['Ladder for the library', 13.4],
  ] as [name: string, completed: number][]
).map(
  ([name, completed], at): TaskRow => ({
    name,
    by: 'grace',
    status: 'ARCHIVED',
    created: completed + 5,
    completed,
    assigned: at % 4 === 3 ? ['ellen', 'jonas'] : ['ellen'],
  }),
)

/** Days out with the van; the board lies before its members as a plan of the town. */
export const deliveries: BoardRow = {
  key: 'deliveries',
  name: 'Deliveries and Repairs',
  members: ['grace', 'ellen', 'jonas', ['tomas', 'ASSIGNED_TASKS']],
  created: 95,
  touched: 0.8,
  more: {
    defaultView: 'CANVAS',
    defaultPermissionGroupDeleteEntities: 'CREATED_BY',
    defaultPermissionGroupAddMembers: 'NO',
  },
  categories: [
    {
      name: 'Old town',
      style: 4,
      tasks: [
        {
          name: 'Bookcase for the notary, third floor, no lift',
          assigned: ['jonas', 'tomas'],
          start: [0, '09:00'],
          due: [0, '11:00'],
          size: 'LARGE',
          comments: [['grace', 'She is only in until eleven. @jonas, please call before.', 19]],
        },
        {
          name: 'Tighten the legs of the café tables',
          assigned: ['tomas', 'ellen'],
          due: [0, '16:30'],
          size: 'SMALL',
          repeats: ['MONTH', 3],
        },
      ],
    },
    {
      name: 'By the harbour',
      style: 7,
      tasks: [
        {
          name: 'Garden bench for the sailing club',
          assigned: ['ellen', 'jonas'],
          start: [2, '14:00'],
          due: [2, '15:00'],
          picture: 'bench',
          hidesName: true,
          importantDates: [['The gate is open', [2, '13:30'], [2, '16:00']]],
        },
        {
          name: 'Collect the sideboard with the broken hinge',
          status: 'ON_HOLD',
          assigned: ['grace'],
          comments: [['grace', 'Nobody at home. I left a card.', 74]],
        },
      ],
    },
    {
      name: 'Out of town',
      style: 10,
      tasks: [
        {
          name: 'Six chairs to the lighthouse, by the ferry at 7:40, and back with the one at 18:10 if the wind allows it',
          assigned: ['jonas', 'ellen'],
          start: [5, '07:00'],
          due: [5, '19:00'],
          milestone: true,
          checklist: [
            'Ferry tickets for the van',
            'Blankets between the chairs, not under them',
            'Ask the keeper whether the path is dry enough to drive up to the door',
            'Sandwiches',
          ],
        },
      ],
    },
    {
      name: 'Done this month',
      style: 12,
      tasks: [
        {
          name: 'New drawer for Mrs Hale',
          by: 'grace',
          status: 'COMPLETED',
          created: 22,
          completed: 0.3,
          assigned: ['ellen'],
          congrats: ['grace'],
        },
        {
          name: 'Oil the counter of the pharmacy',
          by: 'grace',
          status: 'COMPLETED',
          created: 18,
          completed: 6,
          assigned: ['tomas'],
          congrats: ['grace', 'jonas'],
        },
        ...delivered,
      ],
    },
  ],
  tasks: [
    {
      name: 'The van has to be inspected',
      by: 'jonas',
      assigned: ['jonas'],
      due: 26,
      repeats: 'YEAR',
    },
  ],
}
