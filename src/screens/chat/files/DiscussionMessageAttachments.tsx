import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { isPictureName } from '../../../models/AttachmentFileUtils'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { space } from '../../../ui/kit/tokens'
import { AttachmentThumbnail } from './AttachmentThumbnail'
import { getTileSize } from './fileLooks'

interface DiscussionMessageAttachmentsProps {
  attachmentIds: readonly string[]
  discussion: DiscussionModel
}

/** The files that came with a message, without those that are gone. */
export function DiscussionMessageAttachments({
  attachmentIds,
  discussion,
}: DiscussionMessageAttachmentsProps) {
  const window = useWindowDimensions()
  useEntityValue(discussion, 'change:attachments', () => discussion.get('attachments'))
  const files = attachmentIds.flatMap((id) => discussion.getAttachmentById(id) ?? [])
  if (files.length === 0) return null
  return (
    <View style={styles.files}>
      {files.map((file) => (
        <AttachmentThumbnail
          key={file._id}
          discussion={discussion}
          attachment={file}
          size={getTileSize(attachmentIds.length, isPictureName(file.filename), window.width)}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  files: { flexDirection: 'row', flexWrap: 'wrap', gap: space.part, paddingVertical: space.line },
})
