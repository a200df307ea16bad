import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { AttachmentRecord } from '../../models/attributeTypes'
import { Divider } from '../kit/Divider'
import type { PendingAttachment } from './pendingAttachments'

interface AttachmentListProps {
  files: readonly AttachmentRecord[]
  /** Stand behind the files. */
  uploads: readonly PendingAttachment[]
  renderFile: (file: AttachmentRecord) => ReactNode
  renderUpload: (upload: PendingAttachment) => ReactNode
}

/** Keeps the lines between rows clear of the thumbnails. */
const INSET = 68

/** Files in rows, and those that are on their way. */
export function AttachmentList({ files, uploads, renderFile, renderUpload }: AttachmentListProps) {
  return (
    <View role="list">
      {files.map((file, index) => (
        <View key={file._id}>
          {index > 0 && <Divider inset={INSET} />}
          {renderFile(file)}
        </View>
      ))}
      {uploads.map((upload, index) => (
        <View key={upload._id}>
          {files.length + index > 0 && <Divider inset={INSET} />}
          {renderUpload(upload)}
        </View>
      ))}
    </View>
  )
}
