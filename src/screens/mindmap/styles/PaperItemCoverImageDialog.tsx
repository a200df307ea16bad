/*
 * Joins two dialogs into one choice of a cover image. CoverImageDialog lists the sources and the
 * branch's own pictures, and an extra row in it opens the search on Unsplash. Whether the first is
 * visible is up to the caller, while the search has its own state here. What is removed or found
 * on the web is written through branchStyleChanges.
 */
import { useState } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import { SourceRow } from '../../../ui/files/SourceRow'
import { CoverImageDialog } from '../../../ui/images/CoverImageDialog'
import { UnsplashDialog } from '../../../ui/images/UnsplashDialog'
import type { UploadManager } from '../../../ui/upload/UploadManager'
import { PaperItemAttachmentListItem } from '../files/PaperItemAttachmentListItem'
import { removeCoverImage, type StyledPlace, setWebPicture } from './branchStyleChanges'

interface PaperItemCoverImageDialogProps {
  place: StyledPlace
  uploadManager: UploadManager | undefined
  isVisible: boolean
  onClose: () => void
}

/** Asks where to take a branch's cover image from: the device, the branch's own pictures or the web. */
export function PaperItemCoverImageDialog({
  place,
  uploadManager,
  isVisible,
  onClose,
}: PaperItemCoverImageDialogProps) {
  const { t } = useTranslation()
  // The two dialogs are siblings, and opening the search leaves the first one's visibility as it
  // is. Whoever closes the search without a photo is therefore back at the list of sources.
  const [isSearching, setIsSearching] = useState(false)
  return (
    <>
      <CoverImageDialog
        name="PaperItemCoverImageDialog"
        owner={place.item}
        galleryLabel={t('Pick from gallery...')}
        uploadManager={uploadManager}
        isVisible={isVisible}
        onClose={onClose}
        onRemove={() => removeCoverImage(place)}
        renderAttachment={(attachment, url, crop) => (
          <PaperItemAttachmentListItem
            key={attachment._id}
            item={place.item}
            attachment={attachment}
            signedThumbnailUrl={url}
            showMenu={false}
            onPress={crop}
          />
        )}
      >
        <SourceRow
          icon="magnify"
          label={t('Search Unsplash...')}
          onPress={() => setIsSearching(true)}
        />
      </CoverImageDialog>
      <UnsplashDialog
        isVisible={isSearching}
        onClose={() => setIsSearching(false)}
        onSelectImage={(photo) => {
          // The photo is stored first; then onClose ends the whole choice, not just the search.
          setWebPicture(place, photo)
          onClose()
        }}
      />
    </>
  )
}
