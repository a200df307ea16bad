import { useEffect, useState } from 'react'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import type { DiscussionAttachment } from '../../../models/chats/discussionAttributes'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { ImageUrlUtils } from '../../../ui/files/ImageUrlUtils'
import { useWhenOnline } from '../../../ui/kit/useWhenOnline'

/**
 * The address of a file's small picture; null until the service gives one. It is asked again whenever the
 * chat's files change, as a new picture takes it a while. Each file needs a component of its own.
 */
export function useThumbnailUrlLoader(
  discussion: DiscussionModel,
  { _id }: DiscussionAttachment,
): string | null {
  const entityManager = useEntityManager()
  const [url, setUrl] = useState(() => ImageUrlUtils.getKeptThumbnail(discussion.id, _id))
  const [attempt, setAttempt] = useState(0)
  useWhenOnline(() => !url && setAttempt(attempt + 1))
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks once more
  useEffect(() => {
    if (url) return
    let isOver = false
    const ask = () =>
      ImageUrlUtils.getAttachmentThumbnail(entityManager, discussion, _id, (address) => {
        if (!isOver) setUrl(address)
      })
    ask()
    discussion.on('change:attachments', ask)
    return () => {
      isOver = true
      discussion.off('change:attachments', ask)
    }
  }, [entityManager, discussion, _id, url, attempt])
  return url
}
