import { buildSentence, type Sentences, type TextOptions } from '../../sentences'
import { chatSentences } from './chatSentences'
import { documentSentences } from './documentSentences'
import type { NotificationData } from './notificationData'
import { peopleSentences } from './peopleSentences'
import { taskSentences } from './taskSentences'
import { transferSentences } from './transferSentences'

/** By the notification's type. Those that aren't here show the stored text. */
const sentences: Sentences<NotificationData> = {
  ...taskSentences,
  ...documentSentences,
  ...transferSentences,
  ...chatSentences,
  ...peopleSentences,
}

type Options = TextOptions<NotificationData> & { type: string | null | undefined }

/** The text in the reader's language, as entity markup; false when the stored one is to be shown. */
function getText({ type, data, t }: Options): string | false {
  return data?.i18nCompatible === true && buildSentence(sentences, type, { data, t })
}

export const NotificationText = { getText }

/** The text of one type, for whoever holds nothing but its details. */
const createTextBuilder = (type: string) => ({
  getText: (options: TextOptions<NotificationData>) => buildSentence(sentences, type, options),
})

export const ProjectNotificationText = createTextBuilder('PROJECT')
export const PaperNotificationText = createTextBuilder('PAPER')
export const ProjectBoardNotificationText = createTextBuilder('PROJECT_BOARD')
export const TaskCongratsNotificationText = createTextBuilder('TASK_CONGRATS')
export const ReminderNotificationText = createTextBuilder('REMINDER')
export const InboxTaskNotificationText = createTextBuilder('INBOX_TASK')
export const DiscussionNotificationText = createTextBuilder('DISCUSSION')
export const UnreadDiscussionNotificationText = createTextBuilder('UNREAD_DISCUSSION')
export const UserGroupNotificationText = createTextBuilder('USER_GROUP')
export const PulseNotificationText = createTextBuilder('PULSE')
