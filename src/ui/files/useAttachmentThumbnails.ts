import { useEffect, useMemo, useRef, useState } from 'react'
import type { AttachmentRecord } from '../../models/attributeTypes'
import { useEntityManager } from '../base/useEntityManager'
import { useEntityValue } from '../base/useEntityValue'
import { useAttempt } from '../kit/useAttempt'
import { type FileOwner, getFiles, getOwnerType } from './fileOwner'
import { ImageUrlUtils, type Thumbnails } from './ImageUrlUtils'

export interface AttachmentThumbnail {
  thumbnailUrl?: string | null
  filename: string | null
  /** Null until the service has signed the address. */
  signedThumbnailUrl: string | null
}

/** By attachment id. */
export type AttachmentThumbnails = Readonly<Record<string, AttachmentThumbnail>>

/** The small pictures of a task's or a branch's attachments, which follow its changes. */
export function useAttachmentThumbnails(owner: FileOwner | null): AttachmentThumbnails {
  const entityManager = useEntityManager()
  const files = useEntityValue(owner, 'change:attachments', () => getFiles(owner))
  const [signed, setSigned] = useState<AttachmentThumbnails>({})
  const latest = useRef(signed)
  const [attempt, noteFailure] = useAttempt()

  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt asks for what didn't come.
  useEffect(() => {
    const held = latest.current
    const missing = files.filter((file) => file.thumbnailUrl && !isOf(file, held[file._id]))
    if (!owner || missing.length === 0) return
    let isOver = false
    const request = {
      entityManager,
      entityId: owner.id,
      entityType: getOwnerType(owner),
      attachmentIds: missing.map(({ _id }) => _id),
      isOutdated: missing.some(({ _id }) => held[_id]),
    } as const
    void ImageUrlUtils.getEntityAttachmentThumbnails(request).then((thumbnails) => {
      if (isOver) return
      latest.current = { ...held, ...toEntries(missing, thumbnails) }
      setSigned(latest.current)
      if (missing.some(({ _id }) => !thumbnails[_id])) noteFailure()
    })
    return () => {
      isOver = true
    }
  }, [entityManager, owner, files, attempt])

  return useMemo(
    () => Object.fromEntries(files.map((file) => [file._id, getEntry(file, signed[file._id])])),
    [files, signed],
  )
}

/** Whether the picture was made for the file as it is now. */
const isOf = (file: AttachmentRecord, entry: AttachmentThumbnail | undefined): boolean =>
  entry?.thumbnailUrl === file.thumbnailUrl && entry?.filename === file.filename

const getEntry = (file: AttachmentRecord, entry?: AttachmentThumbnail): AttachmentThumbnail =>
  entry && isOf(file, entry) ? entry : toEntry(file, null)

const toEntry = (
  { thumbnailUrl, filename }: AttachmentRecord,
  signedThumbnailUrl: string | null,
): AttachmentThumbnail => ({ thumbnailUrl, filename, signedThumbnailUrl })

const toEntries = (files: AttachmentRecord[], thumbnails: Thumbnails): AttachmentThumbnails =>
  Object.fromEntries(
    files.flatMap((file) => {
      const url = thumbnails[file._id]?.url
      return url ? [[file._id, toEntry(file, url)]] : []
    }),
  )
