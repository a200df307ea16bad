import { groupBy } from '../../../src/basics/groupBy'
import { type Demo, userId } from '../Demo'
import { getName } from '../team'
import {
  describeNews,
  describeTask,
  findNews,
  type NotificationRow,
  nameOf,
  type TaskName,
} from './names'

const oak: TaskName = ['autumn', 'Order oak for the first thirty tables']
const insurance: TaskName = ['', 'Renew the fire insurance']

/** News of tasks. */
export function getTaskNews(demo: Demo): NotificationRow[] {
  const name = (task: TaskName) => {
    const { taskFeedItems: _items, ...names } = describeTask(demo, task)
    return names
  }
  const moved = ['Lay out all pages', 'Two people read everything'].flatMap(
    (each) => describeTask(demo, ['catalogue schedule', each]).taskFeedItems,
  )
  return [
    { type: 'TASK', hours: 3, data: describeTask(demo, oak) },
    {
      type: 'TASK',
      hours: 30,
      data: describeTask(demo, ['autumn', 'Sketch the reading chair'], 6),
    },
    {
      type: 'REMINDER',
      hours: 50,
      data: {
        ...name(['shop', 'Ask the council about the awning']),
        notes: 'They answer the phone from ten to twelve',
      },
    },
    {
      type: 'REMINDER',
      hours: 160,
      data: {
        ...name(oak),
        reminderData: { type: 'TASK_DUE', remindBeforeDuration: 7, remindBeforeType: 'DAYS' },
      },
      dismissed: true,
    },
    {
      type: 'INBOX_TASK',
      hours: 24,
      data: { ...name(['inbox', 'Question about a broken chair leg']), origin: 'EMAIL' },
    },
    {
      type: 'INBOX_TASK',
      hours: 72,
      data: { ...name(['inbox', 'Article about Danish joinery']), origin: 'EVERNOTE' },
    },
    {
      type: 'MENTION',
      hours: 28,
      data: {
        userEntityXml: nameOf('aiko'),
        ...describeTask(
          demo,
          ['autumn', 'Choose the pictures for the catalogue'],
          2,
          'UPDATE_COMMENTS_ADD',
        ),
      },
    },
    { type: 'DEPENDANT_TASKS', hours: 29, data: { taskFeedItems: moved } },
    {
      type: 'TASK_CONGRATS',
      hours: 110,
      data: {
        congratsUserIds: [userId('tomas'), userId('priya')],
        congratsUserNames: [getName('tomas'), getName('priya')],
        taskId: name(insurance).taskId,
        taskName: insurance[1],
      },
    },
  ]
}

/** What the demo user has long read: one for each day on which somebody worked on a task of hers. */
export function getReadNews(demo: Demo): NotificationRow[] {
  const ellen = userId('ellen')
  const tasks = demo.context.store
    .all('TASK')
    .filter(({ followers }) => followers.some((each) => each.userId === ellen))
  return tasks.flatMap((task) => {
    const news = findNews(demo, task).filter(({ createdAt }) => createdAt < demo.ago(3))
    const days = groupBy(news, ({ createdAt }) => createdAt.slice(0, 10))
    return Array.from(days.values(), (items): NotificationRow => {
      const time = Date.parse(items.at(-1)?.createdAt ?? '')
      const hours = (Date.parse(demo.ago(0)) - time) / 3_600_000
      return { type: 'TASK', hours, data: describeNews(task, items), dismissed: true }
    })
  })
}
