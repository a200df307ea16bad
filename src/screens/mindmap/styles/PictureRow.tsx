import { StyleSheet, Text } from 'react-native'
import type { AttachmentRecord } from '../../../models/attributeTypes'
import { TaskAttachmentThumbnail } from '../../../ui/files/TaskAttachmentThumbnail'
import { rowStyles } from '../../../ui/kit/rowStyles'
import { Touchable } from '../../../ui/kit/Touchable'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'

interface PictureRowProps {
  attachment: AttachmentRecord
  url: string | null | undefined
  onPress: () => void
}

/** One of the pictures that are attached to a branch. */
export const PictureRow = ({ attachment, url, onPress }: PictureRowProps) => (
  <Touchable onPress={onPress} style={[rowStyles.row, styles.row]}>
    <TaskAttachmentThumbnail
      attachment={attachment}
      signedThumbnailUrl={url}
      themeStyle="STYLE_1"
      size={24}
    />
    <Text numberOfLines={1} style={[typography.body1, styles.name]}>
      {attachment.filename}
    </Text>
  </Touchable>
)

const styles = StyleSheet.create({
  row: { gap: space.edge, minHeight: 56 },
  name: { flex: 1 },
})
