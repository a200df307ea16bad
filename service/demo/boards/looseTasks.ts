import type { TaskRow } from '../createTask'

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
  { name: 'Could you look at the van? It rattles', assigned: ['jonas'], created: 2, due: 4 },
  { name: 'Holiday plans for August', assigned: ['ellen'], zones: { ellen: 'LATER' } },
  { name: 'Water the plants in the office', assigned: ['aiko'], due: 0, repeats: 'DAY' },
  {
    name: 'Renew the fire insurance',
    by: 'priya',
    status: 'COMPLETED',
    completed: 5,
    assigned: ['ellen'],
  },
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
