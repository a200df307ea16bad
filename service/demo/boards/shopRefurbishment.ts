import type { BoardRow } from '../createBoard'

export const shopRefurbishment: BoardRow = {
  key: 'shop',
  name: 'New Shop on Harbour Street',
  members: ['priya', ['ellen', 'ADMIN'], 'jonas', 'grace'],
  created: 45,
  touched: 0.5,
  more: { thumbnailPalette: 'PALETTE_23' },
  categories: [
    {
      name: 'To do',
      style: 2,
      tasks: [
        {
          name: 'Ask the council about the awning',
          assigned: ['ellen'],
          due: -3,
          importance: 'HIGH',
          zones: { ellen: 'NEXT' },
          comments: [['jonas', 'They wanted a drawing with measurements last time.', 52]],
        },
        {
          name: 'Compare three offers for the floor',
          assigned: ['jonas'],
          due: 2,
          tags: ['suppliers'],
        },
        {
          name: 'Choose the colour of the front door',
          assigned: ['ellen', 'priya'],
          start: 3,
          due: 5,
          size: 'SMALL',
          zones: { ellen: 'LATER' },
        },
        { name: 'Order a sign from the sign painter', tags: ['suppliers'], due: 16 },
      ],
    },
    {
      name: 'Builders',
      style: 5,
      tasks: [
        {
          name: 'New wiring for the workshop window',
          status: 'IN_PROGRESS',
          percent: 50,
          assigned: ['jonas'],
          start: -4,
          due: 3,
          checklist: ['x Sockets', 'x Lights over the counter', 'Window', 'Inspection'],
        },
        {
          name: 'Plaster the back room',
          by: 'jonas',
          status: 'ON_HOLD',
          assigned: ['jonas'],
          due: 7,
          comments: [['jonas', 'The wall has to dry for another week.', 98]],
        },
      ],
    },
    {
      name: 'Opening',
      style: 8,
      tasks: [
        {
          name: 'Opening party',
          assigned: ['priya', 'ellen', 'grace'],
          start: [24, '17:00'],
          due: [24, '22:00'],
          milestone: true,
          picture: 'party',
          checklist: [
            'Invite the neighbours',
            'Music',
            'Cinnamon buns',
            'A speech, but a short one',
          ],
          importantDates: [['Invitations go out', 10]],
        },
        { name: 'Invite the local paper', by: 'grace', assigned: ['grace'], due: 15 },
      ],
    },
    {
      name: 'Done',
      style: 11,
      tasks: [
        {
          name: 'Sign the lease',
          status: 'COMPLETED',
          created: 44,
          completed: 38,
          assigned: ['priya'],
        },
        {
          name: 'Measure every room',
          status: 'COMPLETED',
          completed: 4,
          assigned: ['jonas', 'grace'],
        },
        {
          name: 'Clear out the cellar',
          by: 'jonas',
          status: 'ARCHIVED',
          created: 40,
          completed: 10,
          assigned: ['jonas'],
        },
      ],
    },
  ],
}
