import { memo } from 'react'
import type { ImageStyle, StyleProp } from 'react-native'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { useForceRender } from '../../../ui/base/useForceRender'
import { RemotePicture } from '../../../ui/markup/RemotePicture'
import { Loader } from '../../../ui/widgets/Loader'
import { useDownloadUrlLoader } from './useDownloadUrlLoader'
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
