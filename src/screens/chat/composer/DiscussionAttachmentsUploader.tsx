import { StyleSheet, View } from 'react-native'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import type { DraftFiles } from '../../../ui/files/useDraftFiles'
import { ProgressBar } from '../../../ui/kit/ProgressBar'
import { DiscussionAttachmentItem } from '../files/DiscussionAttachmentItem'

interface Props {
  files: DraftFiles
  discussion: DiscussionModel
}

/** The files that the next message brings, and how far they are. */
export function DiscussionAttachmentsUploader({ files, discussion }: Props) {
  const { uploads, isBusy, remove } = files
  if (uploads.length === 0) return null
  return (
    <View role="list">
      <View style={styles.progress}>{isBusy && <ProgressBar />}</View>
      {uploads.map((upload) => (
        <DiscussionAttachmentItem
          key={upload._id}
          attachment={upload}
          discussion={discussion}
          onPressDelete={remove}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  // The rows don't move when the last one has arrived.
  progress: { height: 4 },
})
