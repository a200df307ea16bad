import { memo, useCallback, useMemo, useSyncExternalStore } from 'react'
import type { ImageStyle, StyleProp } from 'react-native'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { RemotePicture } from '../../../ui/markup/RemotePicture'
import { Loader } from '../../../ui/widgets/Loader'
import { PictureAddress, type PictureFile } from './PictureAddress'
import { useUploaderListener } from './useUploaderListener'

interface ImagePreviewProps {
  item: ProjectBoardItemModel
  style?: StyleProp<ImageStyle>
}

/** The picture of an item, over all of its surroundings; a spinner for as long as it is on its way. */
export const ImagePreview = memo(({ item, style }: ImagePreviewProps) => {
  useForceRender(item, 'change:attachments change:version')
  const { loading } = useUploaderListener(item.id)
  const [url] = useDownloadUrlLoader(item, item.getCover())
  if (loading || !url) return <Loader size="small" />
  return <RemotePicture uri={url} style={style} />
})

/** Where a file of an item can be seen, as soon as that is known. */
function useDownloadUrlLoader(
  item: ProjectBoardItemModel,
  attachment: PictureFile | undefined,
): [url: string | null] {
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
  return [useSyncExternalStore(subscribe, () => address.url)]
}
