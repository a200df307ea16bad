import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { SourceRow } from '../files/SourceRow'
import { DialogContent } from '../kit/DialogContent'
import { Divider } from '../kit/Divider'
import { space } from '../kit/tokens'

interface PictureSourcesProps {
  galleryLabel: string
  onPickFromGallery: () => void
  onTakePhoto: () => void
  /** Lies over the rows while one of them is at work. */
  veil?: ReactNode
  /** Rows of more places that a picture can come from. */
  children?: ReactNode
}

/** The rows of a dialog that asks for a picture. */
export function PictureSources({
  galleryLabel,
  onPickFromGallery,
  onTakePhoto,
  veil,
  children,
}: PictureSourcesProps) {
  const { t } = useTranslation()
  const { height } = useWindowDimensions()
  return (
    <>
      <View style={styles.line}>
        <Divider />
      </View>
      <View style={[styles.sources, { maxHeight: height / 2 }]}>
        <DialogContent isPadded={false}>
          <SourceRow icon="image" label={galleryLabel} onPress={onPickFromGallery} />
          <SourceRow icon="camera" label={t('Take a photo...')} onPress={onTakePhoto} />
          {children}
        </DialogContent>
        {veil}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  line: { paddingTop: space.part },
  sources: { flexShrink: 1 },
})
