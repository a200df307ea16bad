import { buildSentence, type Sentences, type TextOptions } from '../../sentences'
import { DiscussionNotificationText } from './DiscussionNotificationText'
import { InboxTaskNotificationText } from './InboxTaskNotificationText'
import { mentionSentences } from './mentionSentences'
import type { NotificationData } from './notificationData'
import { PaperNotificationText } from './PaperNotificationText'
import { ProjectBoardNotificationText } from './ProjectBoardNotificationText'
import { ProjectNotificationText } from './ProjectNotificationText'
import { PulseNotificationText } from './PulseNotificationText'
import { peopleSentences } from './peopleSentences'
import { ReminderNotificationText } from './ReminderNotificationText'
import { TaskCongratsNotificationText } from './TaskCongratsNotificationText'
import { transferSentences } from './transferSentences'
import { UnreadDiscussionNotificationText } from './UnreadDiscussionNotificationText'
import { UserGroupNotificationText } from './UserGroupNotificationText'

const sentences: Sentences<NotificationData> = {
  ...mentionSentences,
  ...transferSentences,
  ...peopleSentences,
  TASK: ({ taskEntityXml: taskName }, t) => t('Updates to {{taskName}}', { taskName }),
  DEPENDANT_TASKS: (_, t) =>
    t('One or more task start/due dates have been updated due to a change in a dependent task.'),
  EVERNOTE_REAUTH: ({ expired }, t) =>
    expired
      ? t(
          "Tovra's authorization to sync with Evernote has expired. Re-authorize to continue using Tovra with Evernote.",
        )
      : t(
          "Tovra's authorization to sync with Evernote will expire soon. Re-authorize to continue using Tovra with Evernote.",
        ),
  PROJECT: (data, t) => ProjectNotificationText.getText({ data, t }),
  PAPER: (data, t) => PaperNotificationText.getText({ data, t }),
  PROJECT_BOARD: (data, t) => ProjectBoardNotificationText.getText({ data, t }),
  TASK_CONGRATS: (data, t) => TaskCongratsNotificationText.getText({ data, t }),
  REMINDER: (data, t) => ReminderNotificationText.getText({ data, t }),
  USER_GROUP: (data, t) => UserGroupNotificationText.getText({ data, t }),
  PULSE: (data, t) => PulseNotificationText.getText({ data, t }),
  INBOX_TASK: (data, t) => InboxTaskNotificationText.getText({ data, t }),
  DISCUSSION: (data, t) => DiscussionNotificationText.getText({ data, t }),
  UNREAD_DISCUSSION: (data, t) => UnreadDiscussionNotificationText.getText({ data, t }),
}

type Options = TextOptions<NotificationData> & { type: string | null | undefined }

/** The text in the reader's language, as entity markup; false when the stored one is to be shown. */
function getText({ type, data, t }: Options): string | false {
  return data?.i18nCompatible === true && buildSentence(sentences, type, { data, t })
}

export const NotificationText = { getText }
