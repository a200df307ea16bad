import { memo, useCallback, useMemo, useSyncExternalStore } from 'react'
import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { MaterialIcon } from '../../../ui/kit/MaterialIcon'
import { RemotePicture } from '../../../ui/markup/RemotePicture'
import { Loader } from '../../../ui/widgets/Loader'
import { PictureAddress, type PictureFile } from './PictureAddress'
import { useUploaderListener } from './useUploaderListener'

interface ImagePreviewProps {
  item: ProjectBoardItemModel
  style?: StyleProp<ImageStyle>
}

/**
 * The picture of an item, over all of its surroundings; a spinner for as long as it is on its way, and an icon
 * where it can't be had.
 */
export const ImagePreview = memo(({ item, style }: ImagePreviewProps) => {
  useForceRender(item, 'change:attachments change:version')
  const { loading } = useUploaderListener(item.id)
  const { url, isMissing } = useDownloadUrlLoader(item, item.getCover())
  if (url && !loading) return <RemotePicture uri={url} style={style} />
  if (loading || !isMissing) return <Loader size="small" />
  return (
    <View style={styles.middle}>
      <MaterialIcon name="image" />
    </View>
  )
})

/** Where a file of an item can be seen, as soon as that is known. */
function useDownloadUrlLoader(
  item: ProjectBoardItemModel,
  attachment: PictureFile | undefined,
): Pick<PictureAddress, 'url' | 'isMissing'> {
  const entityManager = useEntityManager()
  const { _id, type, url } = attachment ?? {}
  const address = useMemo(() => {
    const file = _id !== undefined && type !== undefined ? { _id, type, url } : undefined
    return new PictureAddress(entityManager, item, file)
  }, [entityManager, item, _id, type, url])
  const subscribe = useCallback(
    (update: () => void) => {
      address.on('change', update)
      address.open()
      return () => {
        address.off('change', update)
        address.close()
      }
    },
    [address],
  )
  useSyncExternalStore(subscribe, () => address.url ?? address.isMissing)
  return address
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
