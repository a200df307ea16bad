import type { TaskRow } from '../createTask'
import type { PersonKey } from '../team'

/** What has long been done for each other: by whom, for whom, how many days ago. */
const favours = (
  [
    ['Bring the ladder back', 'tomas', 'ellen', 11],
    ['Find the receipt for the paint', 'priya', 'ellen', 16],
    ['Choose a lamp for the window', 'ellen', 'priya', 19],
    ['Sharpen my good chisel, please', 'ellen', 'tomas', 24],
    ['A photo of the two of us for the paper', 'priya', 'ellen', 27],
    ['Which evening suits you for the accounts?', 'ellen', 'priya', 41],
  ] as [name: string, by: PersonKey, assigned: PersonKey, days: number][]
).map(
  ([name, by, assigned, completed]): TaskRow => ({
    name,
    by,
    assigned: [assigned],
    status: 'ARCHIVED',
    created: completed + 4,
    completed,
  }),
)

/** Tasks on no board: given from one person to another, or kept to oneself. */
export const looseTasks: TaskRow[] = [
  {
    name: 'Call the dentist',
    assigned: ['ellen'],
    due: [0, '12:30'],
    size: 'SMALL',
    zones: { ellen: 'NOW' },
  },
  { name: 'Return the library books', assigned: ['ellen'], due: -2 },
  {
    name: 'Send me the numbers of last month, please',
    by: 'priya',
    assigned: ['ellen'],
    due: 1,
    importance: 'HIGH',
  },
  { name: 'Order flowers for Mrs Hale', assigned: ['priya'], created: 1, due: 2, size: 'SMALL' },
  { name: 'Could you look at the van? It rattles', assigned: ['jonas'], created: 2, due: 4 },
  {
    name: 'How much ash do you need, and how thick?',
    by: 'otto',
    assigned: ['ellen'],
    created: 1.2,
    due: 20,
  },
  {
    name: 'Numbers of the day to Priya',
    assigned: ['ellen'],
    due: [1, '18:00'],
    repeats: 'WEEKDAY',
    size: 'SMALL',
  },
  { name: 'Sharpen the planes', assigned: ['ellen'], start: 0, due: [3, '16:00'], size: 'SMALL' },
  { name: 'Read the offer for the new saw', assigned: ['ellen'], start: 4, due: 4 },
  { name: 'Cake for Aiko’s birthday', assigned: ['ellen'], due: [7, '10:00'], size: 'SMALL' },
  { name: 'Holiday plans for August', assigned: ['ellen'], zones: { ellen: 'LATER' } },
  { name: 'Water the plants in the office', assigned: ['aiko'], due: 0, repeats: 'DAY' },
  {
    name: 'Renew the fire insurance',
    by: 'priya',
    status: 'COMPLETED',
    completed: 5,
    assigned: ['ellen'],
    congrats: ['tomas', 'priya'],
  },
  ...favours,
]

/** What reached the demo user's inbox from outside. */
export const inboxTasks: TaskRow[] = [
  { name: 'Question about a broken chair leg', created: 1, tags: ['shop'] },
  {
    name: 'Article about Danish joinery',
    created: 3,
    links: [['The article', 'https://example.com/joinery']],
  },
]
