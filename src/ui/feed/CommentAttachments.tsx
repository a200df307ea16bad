/*
 * Matches the attachment ids held by a comment against the task's own attachment records and lists
 * the records found. The comment supplies just the ids; what is shown comes from the task, read
 * with its 'change:attachments' event. Ids without a record are counted as deleted.
 */
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import type { AttachmentRecord, CommentRecord } from '../../models/attributeTypes'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { useEntityValue } from '../base/useEntityValue'
import { TaskAttachmentListItem } from '../files/TaskAttachmentListItem'
import { theme } from '../kit/theme'
import { typography } from '../kit/typography'
import { Text } from '../widgets/Text'
import type { FeedRowProps } from './feedRow'

type CommentAttachmentsProps = Pick<
  FeedRowProps,
  'project' | 'themeStyle' | 'navigation' | 'attachmentThumbnailUrlMap'
> & {
  task: TaskModel
  comment: CommentRecord
}

/**
 * One shared array gives a task without attachments the same reference on each read, where a
 * literal in the getter would be a new one.
 */
const NO_FILES: AttachmentRecord[] = []

/** The files that came with a comment, and how many of them are gone. */
export function CommentAttachments({
  task,
  comment: { attachments = [] },
  attachmentThumbnailUrlMap,
  ...rest
}: CommentAttachmentsProps) {
  const { t } = useTranslation()
  const files = useEntityValue(
    task,
    'change:attachments',
    () => task.get('attachments') ?? NO_FILES,
  )
  // The set drops repeated ids, so ids a, b, b with only a on the task give 2 - 1 = 1 deleted.
  const ids = new Set(attachments.map(({ attachmentId }) => attachmentId))
  // Stays below the hooks, which React needs in the same order on every render.
  if (ids.size === 0) return null
  // Files keep the task's order, not the comment's.
  const held = files.filter(({ _id }) => ids.has(_id))
  return (
    <View>
      <Text style={styles.quiet}>{t('Attached files:')}</Text>
      <View role="list">
        {held.map((file) => (
          <TaskAttachmentListItem
            key={file._id}
            {...rest}
            task={task}
            attachment={file}
            signedThumbnailUrl={attachmentThumbnailUrlMap?.[file._id]?.signedThumbnailUrl}
            size="small"
            styles={{ taskAttachmentThumbnailContainer: styles.file }}
            showDelete={false}
            showDate={false}
          />
        ))}
      </View>
      {held.length < ids.size && (
        <Text style={styles.quiet}>
          {t('{{count}} attachment has been deleted', { count: ids.size - held.length })}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  // In line with the text.
  file: { paddingHorizontal: 0 },
  quiet: { ...typography.body2, color: theme.colors.quiet },
})
