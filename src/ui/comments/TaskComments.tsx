import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import type { CommentRecord } from '../../models/attributeTypes'
import type { GroupStyle } from '../../models/boards/GroupModel'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import type { InsertedFile } from '../../platform/insertedFiles'
import { CircleIconButton } from '../buttons/CircleIconButton'
import { CircleIconButtonSmall } from '../buttons/CircleIconButtonSmall'
import type { Navigation } from '../kit/navigation'
import { Touchable } from '../kit/Touchable'
import { theme } from '../kit/theme'
import { radius, space } from '../kit/tokens'
import { KEEPS_FOCUS } from '../mentions/keepsFocus'
import { getStyleColors } from '../theme/ThemeRegistry'
import type { UploadManager } from '../upload/UploadManager'
import { AttachButton } from './AttachButton'
import { CommentField } from './CommentField'
import { CommentFiles } from './CommentFiles'
import { COMMENT_BAR_ID, SendBar } from './SendBar'
import { useTaskComment } from './useTaskComment'

/** What its owner can ask of the composer. */
export interface TaskCommentsHandle {
  /** Begins an answer to this user, and takes the focus. */
  replyComment(userId: string): void
}

export interface TaskCommentsProps {
  task: TaskModel
  project?: ProjectModel | null
  themeStyle: GroupStyle
  /** Told after the comment has been written to the task. */
  onAddComment?: (comment: CommentRecord) => void
  /** Without one no files can be attached. */
  uploadManager?: UploadManager | null
  navigation?: Navigation
  /** The small composer under a comment. */
  replyComment?: boolean
  autofocus?: boolean
  ref?: Ref<TaskCommentsHandle>
}

/** Where a comment on a task is written. */
export function TaskComments({
  task,
  project = null,
  themeStyle,
  onAddComment,
  uploadManager = null,
  navigation,
  replyComment: isReply = false,
  autofocus = false,
  ref,
}: TaskCommentsProps) {
  const { t } = useTranslation()
  // Answers are sent without files; those that wait belong to the composer above.
  const manager = isReply ? null : uploadManager
  const comment = useTaskComment({
    task,
    project,
    uploadManager: manager,
    navigation,
    onAddComment,
  })
  const { mayComment, mayEdit, files, isReady, send } = comment
  const mayAttach = () => mayEdit('update/attachments/add')
  const insert = (file: InsertedFile) => {
    if (mayAttach()) files.add(file)
  }
  useImperativeHandle(ref, () => ({ replyComment: comment.answer }), [comment.answer])

  const [isFocused, setIsFocused] = useState(false)
  const box = [styles.box, isFocused && styles.focused]
  const SendButton = isReply ? CircleIconButtonSmall : CircleIconButton
  return (
    <View>
      <View style={[styles.row, isReply && [box, styles.reply]]}>
        <View style={[styles.field, !isReply && box]}>
          <CommentField
            {...comment.fieldProps}
            ref={comment.input}
            isReply={isReply}
            onSend={send}
            inputAccessoryViewID={isReply ? undefined : COMMENT_BAR_ID}
            placeholder={t('Add comment')}
            autoFocus={autofocus}
            onFocus={() => setIsFocused(true)}
            onBlur={() => setIsFocused(false)}
            editable={mayComment}
            selectionColor={getStyleColors(themeStyle).group.uiFill}
            onReceiveRichContent={manager ? insert : undefined}
          />
        </View>
        {manager && (
          <AttachButton disabled={!mayComment} mayAttach={mayAttach} onPick={files.add} />
        )}
        <View {...KEEPS_FOCUS}>
          <SendButton
            label={t('Send')}
            iconName="ok"
            iconColor={theme.colors.onPrimary}
            backgroundColor={theme.colors.primary}
            disabled={!isReady}
            onPress={send}
          />
        </View>
        {!mayComment && (
          <Touchable
            label={t('Add comment')}
            onPress={() => mayEdit('update/comments/add')}
            style={StyleSheet.absoluteFill}
          />
        )}
      </View>
      <CommentFiles
        uploads={files.uploads}
        onRemove={files.remove}
        {...{ task, project, themeStyle, navigation }}
      />
      {!isReply && mayComment && <SendBar isReady={isReady} onSend={send} />}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  field: { flex: 1 },
  box: { borderWidth: 1, borderColor: theme.colors.outline, borderRadius: radius.field },
  focused: {
    borderColor: theme.colors.primary,
    boxShadow: `0 0 0 1px ${theme.colors.primary}`,
  },
  reply: { gap: space.part, padding: space.line },
})
