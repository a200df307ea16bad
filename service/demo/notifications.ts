import { entityXml } from '../../src/i18n/entityXml'
import { getChatId } from '../entities/ids'
import type { TaskRecord } from '../entities/records'
import { indexes } from '../store/indexes'
import { type Demo, demoId, userId } from './Demo'
import { documentId } from './documents'
import { taskId } from './taskId'
import { getName, type PersonKey } from './team'

interface NotificationRow {
  type: string
  hours: number
  /** Shown where the app builds no text of its own. */
  text: string
  data: Record<string, unknown>
  dismissed?: boolean
}

const personXml = (key: PersonKey) =>
  entityXml({ text: getName(key), type: 'USER', id: userId(key) })

/** What the demo user has been told lately, one of each common kind. */
export function addNotifications(demo: Demo): void {
  const { store } = demo.context
  const findTask = (board: string, name: string) => {
    const task = store.get('TASK', taskId(board, name)) as TaskRecord
    const items = store.find(indexes.feedItemsOfTask, task._id)
    return {
      name,
      xml: entityXml({ text: name, type: 'TASK', id: task._id }),
      data: {
        taskId: task._id,
        taskFeedItems: items.slice(-2).map(({ _id }) => ({ taskFeedItemId: _id })),
      },
    }
  }
  const order = findTask('autumn', 'Order oak for the first thirty tables')
  const awning = findTask('shop', 'Ask the council about the awning')
  const chair = findTask('autumn', 'Sketch the reading chair')
  const leases = findTask('', 'Renew the fire insurance')
  const board = entityXml({
    text: 'New Shop on Harbour Street',
    type: 'PROJECT',
    id: documentId('shop'),
  })

  const rows: NotificationRow[] = [
    {
      type: 'UNREAD_DISCUSSION',
      hours: 0.5,
      text: `You have unread messages in your chat with ${personXml('priya')}`,
      data: {
        discussionId: getChatId([userId('ellen'), userId('priya')]),
        discussionType: 'ONE_TO_ONE',
        discussionNameData: { discussionType: 'ONE_TO_ONE', memberName: getName('priya') },
      },
    },
    {
      type: 'TASK',
      hours: 3,
      text: `Updates to ${order.xml}`,
      data: { taskEntityXml: order.xml, ...order.data },
    },
    {
      type: 'REMINDER',
      hours: 4,
      text: `Reminder for ${awning.xml}.`,
      data: {
        taskEntityXml: awning.xml,
        taskId: awning.data.taskId,
        notes: 'Take the drawing along',
      },
    },
    {
      type: 'CONTACT_INVITE',
      hours: 9,
      text: `${personXml('marco')} wants to connect with you`,
      data: {
        userEntityXml: personXml('marco'),
        inviterUserId: userId('marco'),
        numberMessagesReceived: 0,
        numberTasksReceived: 0,
      },
    },
    {
      type: 'MENTION',
      hours: 28,
      text: `${personXml('aiko')} mentioned you on ${chair.xml}.`,
      data: { userEntityXml: personXml('aiko'), taskEntityXml: chair.xml, ...chair.data },
    },
    {
      type: 'TASK_CONGRATS',
      hours: 110,
      text: `${personXml('priya')} congratulated you on completing ${leases.xml}.`,
      data: {
        congratsUserIds: [userId('tomas'), userId('priya')],
        congratsUserNames: [getName('tomas'), getName('priya')],
        taskId: leases.data.taskId,
        taskName: leases.name,
      },
      dismissed: true,
    },
    {
      type: 'PROJECT',
      hours: 1080,
      text: `${personXml('priya')} added you to Task Board ${board}.`,
      data: {
        type: 'MEMBER_ADDED',
        projectId: documentId('shop'),
        projectEntityXml: board,
        addedByUserEntityXml: personXml('priya'),
      },
      dismissed: true,
    },
  ]
  for (const { type, hours, text, data, dismissed = false } of rows) {
    const timestamp = demo.ago(0, hours)
    demo.add('NOTIFICATION', {
      _id: demoId(`notification ${type}`),
      createdAt: timestamp,
      userId: userId('ellen'),
      type,
      timestamp,
      dismissed,
      text,
      data: { i18nCompatible: true, ...data },
    })
  }
}
