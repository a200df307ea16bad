/*
 * Shows attachments as rows, uploads, thumbnails and small buttons, all from fixed data. `file`
 * makes an attachment record, and `upload` wraps one with the state of its transfer. The rows need
 * a task and a signed-in user, which `useTask` provides from a store that belongs to this module
 * alone.
 */
import { View } from 'react-native'
import { ServerTime } from '../../../src/basics/serverTime'
import type { AttachmentRecord } from '../../../src/models/attributeTypes'
import type { GroupStyle } from '../../../src/models/boards/groupAttributes'
import type { TaskModel } from '../../../src/models/tasks/TaskModel'
import { CircleIconButtonSmall } from '../../../src/ui/buttons/CircleIconButtonSmall'
import type { PendingAttachment } from '../../../src/ui/files/pendingAttachments'
import { TaskAttachmentListItem } from '../../../src/ui/files/TaskAttachmentListItem'
import { TaskAttachmentThumbnail } from '../../../src/ui/files/TaskAttachmentThumbnail'
import type { UploadStatus, UploadType } from '../../../src/ui/upload/uploadTypes'
import { createStore, signIn } from '../page/createStore'

const PICTURE =
  "data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 9 9'%3E%3Cpath fill='%2369d2ff' d='M0 0h9v9H0z'/%3E%3Cpath fill='%2374b250' d='M0 9l4-6 5 6z'/%3E%3C/svg%3E"

/**
 * The task is created by `me` and its permission value is "YES".
 */
const store = createStore({
  USER: { me: { fullname: 'Mia Berg' }, ann: { fullname: 'Ann-Kathrin Oberhauser' } },
  TASK: { task: { name: 'Poster', createdBy: 'me', permissions: { task: { value: 'YES' } } } },
})

/** Other areas sign somebody else in. */
function useTask() {
  // Runs on each render of an example that uses the hook, before the task is read.
  signIn(store)
  return {
    task: store.getCollection('TASK').get('task') as TaskModel,
    themeStyle: 'STYLE_6' as GroupStyle,
  }
}

/**
 * The file name is also the id and so the React key, which means that names must differ within a
 * list. `more` comes last and replaces any default, such as the type or the person who added the
 * file.
 */
const file = (filename: string, more: Partial<AttachmentRecord> = {}): AttachmentRecord => ({
  _id: filename,
  type: 'UPLOAD',
  filename,
  addedBy: 'ann',
  addedAt: '2025-03-01T09:30:00.000Z',
  ...more,
})

/**
 * The names vary on purpose: a plain extension, two dots, none at all, and a very long one that
 * starts with path segments. The link was added by `gone`, whom the store does not have.
 */
const files = [
  file('poster.png'),
  file('minutes.2025.pdf', { addedBy: 'me', addedAt: ServerTime.timestamp() }),
  file('Price list', { type: 'LINK', addedBy: 'gone' }),
  file('README'),
  file(`../../${'a very long name of a file '.repeat(12)}.presentation`),
]

export function Rows() {
  const surroundings = useTask()
  return (
    <View role="list">
      {files.map((attachment) => (
        <TaskAttachmentListItem
          key={attachment._id}
          {...surroundings}
          attachment={attachment}
          signedThumbnailUrl={attachment.filename === 'poster.png' ? PICTURE : null}
        />
      ))}
      <TaskAttachmentListItem
        {...surroundings}
        attachment={file('small-without-date.csv')}
        size="small"
        showDate={false}
        showDelete={false}
      />
    </View>
  )
}

/**
 * Builds a pending attachment whose name comes from its state: `upload('UPLOADING', 35)` is called
 * "uploading-35.pdf". The record is repeated inside `pendingUpload`, so both levels carry the same
 * id and name.
 */
const upload = (
  status: UploadStatus,
  percentComplete = 0,
  type: UploadType = 'ENTITY_ATTACHMENT',
): PendingAttachment => {
  const record = file(`${status.toLowerCase()}-${percentComplete}.pdf`)
  // The two sizes are fixed texts and do not follow `percentComplete`.
  const _details = {
    totalSize: '3M',
    loadedSize: '1M',
    percentComplete,
    status,
    uploadByteLimit: 22_020_096,
  }
  // The record type allows a missing name, while the pending upload needs a string.
  const filename = record.filename ?? ''
  return { ...record, type, pendingUpload: { ...record, filename, _details } }
}

/**
 * Status and percentage together form the id, so the two finished uploads stay distinct as
 * "done-100.pdf" and "done-99.pdf".
 */
const uploads = [
  upload('PENDING'),
  upload('UPLOADING', 35),
  upload('DONE', 100),
  upload('DONE', 99, 'COMMENT_ATTACHMENT'),
  upload('FAILED'),
  upload('FILESIZE_TOO_LARGE'),
  upload('ABORTED'),
]

export function UploadRows() {
  const surroundings = useTask()
  return (
    <View role="list">
      {uploads.map((attachment) => (
        <TaskAttachmentListItem
          key={attachment._id}
          {...surroundings}
          pending
          attachment={attachment}
          onPressRetry={() => {}}
          onPressDeleteAttachment={() => {}}
        />
      ))}
    </View>
  )
}

/**
 * Positions count from 0 and the names from 1, which gives `STYLE_1` to `STYLE_12`.
 */
const styleNames = Array.from({ length: 12 }, (_, at) => `STYLE_${at + 1}` as GroupStyle)

/**
 * After one thumbnail in each style come two that vary the size, which can be a name or a number.
 */
export const Thumbnails = () => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 16 }}>
    {styleNames.map((themeStyle) => (
      <TaskAttachmentThumbnail
        key={themeStyle}
        attachment={file('plan.jpeg')}
        themeStyle={themeStyle}
      />
    ))}
    <TaskAttachmentThumbnail attachment={file('a.pdf')} themeStyle="STYLE_1" size="small" />
    <TaskAttachmentThumbnail attachment={file('a.pdf')} themeStyle="STYLE_1" size={64} />
  </View>
)

/**
 * The first button passes nothing but its label, so it shows the component's defaults.
 */
export const SmallButtons = () => (
  <View style={{ flexDirection: 'row', gap: 24, padding: 16 }}>
    <CircleIconButtonSmall label="Add" />
    <CircleIconButtonSmall
      label="Send"
      iconName="arrow_up"
      iconColor="#fff"
      backgroundColor="#0870d4"
    />
    <CircleIconButtonSmall label="Off" disabled backgroundColor="#e3e7ee" />
  </View>
)
