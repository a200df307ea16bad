import { Buffer } from 'buffer/'
import { useEffect, useState } from 'react'
import type { EntityManager } from '../../entities/EntityManager'
import type { DocumentModel } from '../../models/documents/DocumentModel'
import { useEntityManager } from '../base/useEntityManager'
import { follow } from '../base/ViewEvents'

const getCached = (board: DocumentModel | null | undefined): string | undefined =>
  board?.get('imageId') ? board.get('cachedPreview') : undefined

/** Asks for the board's picture, and keeps it with the board unless it has a newer one by then. */
function fetchPicture(
  board: DocumentModel,
  isWanted: () => boolean,
  entityManager: EntityManager,
): void {
  const { id, entityType } = board
  const imageId = board.get('imageId')
  if (!imageId || !entityType) return
  entityManager.getAPI().getImage({ id: imageId, entityType, entityId: id }, ({ status, body }) => {
    const isCurrent = isWanted() && board.get('imageId') === imageId
    if (!isCurrent || status !== 200 || !(body instanceof Uint8Array)) return
    board.updateLocal(entityManager, 'cachedPreview', toDataUrl(body))
    board.updateLocal(entityManager, 'cachedImageId', imageId)
  })
}

/**
 * The board's preview picture. Each picture is fetched once and then lies with the board in the
 * device's database; until a new one is there, the earlier one stays.
 */
export function useBoardPicture(board: DocumentModel | null | undefined): string | undefined {
  const entityManager = useEntityManager()
  const [picture, setPicture] = useState(() => getCached(board))
  useEffect(() => {
    if (!board) return
    let isShown = true
    let askedFor: string | undefined
    const update = () => {
      setPicture(getCached(board))
      const imageId = board.get('imageId')
      if (imageId === askedFor || imageId === board.get('cachedImageId')) return
      askedFor = imageId
      fetchPicture(board, () => isShown, entityManager)
    }
    update()
    const end = follow(board, 'change:imageId change:cachedImageId', update)
    return () => {
      isShown = false
      end()
    }
  }, [board, entityManager])
  return picture
}

/** How the bytes of each kind of picture begin. */
const STARTS: readonly [start: string, type: string][] = [
  ['\x89PNG', 'png'],
  ['\xff\xd8\xff', 'jpeg'],
  ['GIF8', 'gif'],
  ['RIFF', 'webp'],
  ['<', 'svg+xml'],
]

/** A picture as an address that holds it whole. */
function toDataUrl(bytes: Uint8Array): string {
  const first = String.fromCharCode(...bytes.subarray(0, 4))
  const type = STARTS.find(([start]) => first.startsWith(start))?.[1] ?? 'png'
  return `data:image/${type};base64,${Buffer.from(bytes).toString('base64')}`
}
