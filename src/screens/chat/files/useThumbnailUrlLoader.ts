import { useEffect, useState } from 'react'
import { EventBus } from '../../../app/eventBus'
import { isPictureName } from '../../../models/AttachmentFileUtils'
import type { DiscussionAttachment, DiscussionModel } from '../../../models/chats/DiscussionModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { ImageUrlUtils } from '../../../ui/markup/ImageUrlUtils'

/**
 * The address of a file's small picture; null until the service gives one. It is asked again whenever the
 * chat's files change, as a new picture takes it a while. Each file needs a component of its own.
 */
export function useThumbnailUrlLoader(
  discussion: DiscussionModel,
  { _id, filename, thumbnailUrl }: DiscussionAttachment,
): string | null {
  const entityManager = useEntityManager()
  const [url, setUrl] = useState(() => ImageUrlUtils.getKeptThumbnail(discussion.id, _id))
  const isMissing = !url && (Boolean(thumbnailUrl) || isPictureName(filename))
  useEffect(() => {
    if (!isMissing) return
    let isOver = false
    const ask = () =>
      ImageUrlUtils.getAttachmentThumbnail(entityManager, discussion, _id, (address) => {
        if (!isOver) setUrl(address)
      })
    ask()
    discussion.on('change:attachments', ask)
    EventBus.on('app:online', ask)
    return () => {
      isOver = true
      discussion.off('change:attachments', ask)
      EventBus.off('app:online', ask)
    }
  }, [entityManager, discussion, _id, isMissing])
  return url
}
