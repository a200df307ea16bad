import { type Demo, userId } from '../Demo'
import { getName } from '../team'
import { describeTask, type NotificationRow, nameOf } from './names'

/** News of tasks. */
export function getTaskNews(demo: Demo): NotificationRow[] {
  const { taskFeedItems: _items, ...awning } = describeTask(
    demo,
    'shop',
    'Ask the council about the awning',
  )
  const { taskFeedItems: _more, ...oak } = describeTask(
    demo,
    'autumn',
    'Order oak for the first thirty tables',
  )
  const insurance = describeTask(demo, '', 'Renew the fire insurance')
  const letter = describeTask(demo, 'inbox', 'Question about a broken chair leg')
  const moved = ['Lay out all pages', 'Two people read everything'].flatMap(
    (name) => describeTask(demo, 'catalogue schedule', name).taskFeedItems,
  )
  return [
    {
      type: 'TASK',
      hours: 3,
      data: describeTask(demo, 'autumn', 'Order oak for the first thirty tables'),
    },
    {
      type: 'TASK',
      hours: 300,
      data: describeTask(demo, 'shop', 'Measure every room'),
      dismissed: true,
    },
    {
      type: 'REMINDER',
      hours: 50,
      data: { ...awning, notes: 'They answer the phone from ten to twelve' },
    },
    {
      type: 'REMINDER',
      hours: 160,
      data: {
        ...oak,
        reminderData: { type: 'TASK_DUE', remindBeforeDuration: 7, remindBeforeType: 'DAYS' },
      },
      dismissed: true,
    },
    {
      type: 'INBOX_TASK',
      hours: 24,
      data: { taskId: letter.taskId, taskEntityXml: letter.taskEntityXml, origin: 'EMAIL' },
    },
    {
      type: 'MENTION',
      hours: 28,
      data: {
        userEntityXml: nameOf('aiko'),
        ...describeTask(demo, 'autumn', 'Sketch the reading chair'),
      },
    },
    { type: 'DEPENDANT_TASKS', hours: 29, data: { taskFeedItems: moved } },
    {
      type: 'TASK_CONGRATS',
      hours: 110,
      data: {
        congratsUserIds: [userId('tomas'), userId('priya')],
        congratsUserNames: [getName('tomas'), getName('priya')],
        taskId: insurance.taskId,
        taskName: 'Renew the fire insurance',
      },
    },
  ]
}
