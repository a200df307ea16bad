import { type Demo, demoId, userId, type When } from './Demo'
import { taskId } from './taskId'

const HOUR = 3_600_000

type Before = [duration: number, unit: 'MINUTES' | 'HOURS' | 'DAYS', atTime?: string]

/** Tells of a task's date ahead of it: so long before, for a whole day at that time of day. */
interface DateReminderRow {
  task: [board: string, name: string]
  type: 'TASK_START' | 'TASK_DUE' | 'TASK_IMPORTANT_DATE'
  /** The date itself. */
  date: When
  before: Before
  importantDate?: string
}

const dateReminders: DateReminderRow[] = [
  {
    task: ['autumn', 'Order oak for the first thirty tables'],
    type: 'TASK_DUE',
    date: [0, '15:00'],
    before: [1, 'HOURS'],
  },
  {
    task: ['autumn', 'Photo shoot in the old boathouse'],
    type: 'TASK_START',
    date: [8, '08:30'],
    before: [90, 'MINUTES'],
  },
  {
    task: ['autumn', 'Photo shoot in the old boathouse'],
    type: 'TASK_IMPORTANT_DATE',
    date: [7, '16:00'],
    before: [3, 'HOURS'],
    importantDate: 'Van has to be packed',
  },
  {
    task: ['shop', 'Choose the colour of the front door'],
    type: 'TASK_DUE',
    date: 5,
    before: [2, 'DAYS', '09:00'],
  },
]

/** The demo user's own reminders, past ones too, and what she has sent to her notebook. */
export function addReminders(demo: Demo): void {
  const createdBy = userId('ellen')
  const own = { createdBy, userId: createdBy }
  const addNote = (task: [string, string], when: When, notes: string) => {
    const remindAt = demo.date(when)
    demo.add('REMINDER', {
      _id: demoId(`reminder ${notes}`),
      ...own,
      taskId: taskId(...task),
      remindAt,
      notes,
      processed: remindAt.date < demo.ago(0),
    })
  }
  const council: [string, string] = ['shop', 'Ask the council about the awning']
  addNote(council, [-2, '10:00'], 'They answer the phone from ten to twelve')
  addNote(council, [1, '09:00'], 'Take the drawing along')
  addNote(['', 'Return the library books'], [2, '17:30'], 'The one under the sofa as well')

  for (const { task, type, date, before, importantDate } of dateReminders) {
    const remindAt = getTime(demo, date, before)
    const entityId = taskId(...task)
    const [remindBeforeDuration, remindBeforeType, remindBeforeAtTime = null] = before
    demo.add('DATE_REMINDER', {
      _id: demoId(`reminder ${entityId} ${type}`),
      ...own,
      type,
      entityId,
      data: importantDate ? { importantDateId: demoId(`date ${entityId} ${importantDate}`) } : {},
      remindBeforeDuration,
      remindBeforeType,
      remindBeforeAtTime,
      remindAt,
      processed: remindAt < demo.ago(0),
    })
  }
  const article = taskId('inbox', 'Article about Danish joinery')
  const noteGuid = demoId('note joinery')
  demo.add('USER_TASK_DATA', {
    _id: demoId('notebook joinery'),
    ...own,
    taskId: article,
    service: 'EVERNOTE',
    data: { noteGuid, noteLink: `${demo.origin}/evernote/notes/${noteGuid}` },
  })
}

const lengths = { MINUTES: HOUR / 60, HOURS: HOUR, DAYS: 24 * HOUR }

function getTime(demo: Demo, date: When, [duration, unit, atTime]: Before): string {
  const [day] = typeof date === 'number' ? [date] : date
  if (atTime) return demo.date([day - duration, atTime]).date
  return new Date(Date.parse(demo.date(date).date) - duration * lengths[unit]).toISOString()
}
