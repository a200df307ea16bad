import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useCoverImageUpload } from '../../../ui/images/useCoverImageUpload'
import { useOpenWhile } from '../../../ui/kit/layers/useOpenWhile'
import { space } from '../../../ui/kit/tokens'
import { useTheme } from '../../../ui/kit/useTheme'
import type { UploadManager } from '../../../ui/upload/UploadManager'
import { removeCoverImage, type StyledPlace } from './branchStyleChanges'
import { PaperItemCoverImage } from './PaperItemCoverImage'
import { PaperItemCoverImageDialog } from './PaperItemCoverImageDialog'

interface CoverImageSectionProps {
  place: StyledPlace
  uploadManager: UploadManager | undefined
  disabled?: boolean
}

/** The cover image of a branch, with the dialog that asks for one. */
export function CoverImageSection({
  place,
  uploadManager,
  disabled = false,
}: CoverImageSectionProps) {
  const { item, entityManager } = place
  const { colors } = useTheme()
  const [isChoosing, setIsChoosing] = useOpenWhile(!disabled)
  const isOnItsWay = useCoverImageUpload(uploadManager, item.id) !== null
  if (isOnItsWay) {
    return (
      <View role="progressbar" style={styles.busy}>
        <ActivityIndicator size="small" color={colors.primary} />
      </View>
    )
  }
  return (
    <>
      <PaperItemCoverImage
        paperItemCoverImage={item.get('coverImage')}
        onAddCover={() => setIsChoosing(true)}
        onRemoveCover={() => removeCoverImage(place)}
        onToggleHideText={() => item.updateHideText(entityManager, !item.isNameHidden())}
        disabled={disabled}
      />
      {!disabled && (
        <PaperItemCoverImageDialog
          place={place}
          uploadManager={uploadManager}
          isVisible={isChoosing}
          onClose={() => setIsChoosing(false)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({ busy: { alignItems: 'flex-end', padding: space.edge } })
