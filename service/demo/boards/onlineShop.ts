import type { BoardRow } from '../createBoard'

export const onlineShop: BoardRow = {
  key: 'online',
  name: 'Online Shop',
  members: ['jonas', 'ellen', 'grace', 'aiko'],
  created: 120,
  touched: 3,
  theme: 'OUTLINE',
  more: { thumbnailPalette: 'PALETTE_15', allowWorkflowSubCategories: false },
  categories: [
    {
      name: 'Ideas',
      style: 4,
      tasks: [
        { name: 'Let customers see a table in their own room', by: 'aiko', size: 'LARGE' },
        { name: 'Gift vouchers', by: 'grace', created: 80 },
      ],
    },
    {
      name: 'This week',
      style: 7,
      tasks: [
        {
          name: 'Answer the questions from customers',
          by: 'grace',
          assigned: ['grace', 'ellen'],
          due: [1, '10:00'],
          repeats: 'WEEK',
          tags: ['online'],
          zones: { ellen: 'NEXT', grace: 'NOW' },
        },
        {
          name: 'Delivery costs for the islands',
          status: 'IN_PROGRESS',
          assigned: ['jonas'],
          due: 0,
          urgency: 'HIGH',
          tags: ['online'],
        },
        {
          name: 'Rewrite the page about our wood',
          assigned: ['ellen'],
          start: 1,
          due: 2,
          tags: ['online', 'wood'],
          notes:
            '<p>Where it grows, who fells it, and why we wait <i>two years</i> before we cut it.</p>',
        },
      ],
    },
    {
      name: 'Finished',
      style: 12,
      tasks: [
        {
          name: 'Faster pictures on phones',
          status: 'COMPLETED',
          created: 30,
          completed: 2,
          assigned: ['jonas'],
        },
        {
          name: 'New bank for card payments',
          status: 'COMPLETED',
          created: 70,
          completed: 25,
          assigned: ['jonas', 'ellen'],
        },
      ],
    },
    {
      name: 'Clearance sale',
      style: 10,
      archived: true,
      tasks: [
        { name: 'Price labels', by: 'grace', status: 'COMPLETED', created: 110, completed: 100 },
      ],
    },
  ],
}
