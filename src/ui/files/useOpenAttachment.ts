import { useRef, useState } from 'react'
import type { ApiResponse } from '../../api/types'
import type { BaseModel } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import type { EntityType } from '../../entities/EntityTypes'
import type { Translate } from '../../i18n/lookup'
import { showAlert } from '../../platform/alerts'
import { isStillSignedIn } from '../base/isStillSignedIn'
import type { Navigation } from '../kit/navigation'
import { External } from '../markup/External'

/** What the actions on a file find around it. */
export interface FileSurroundings {
  entityManager: EntityManager
  navigation: Navigation | null
  t: Translate
}

/** Whatever has files: the service finds it by its type and id. */
export type EntityWithFiles = Pick<BaseModel, 'entityType' | 'id'>

/**
 * Asks the service where a file is to be had right now, and opens it there. Nothing follows from an answer
 * that nobody wants any more.
 */
export function openAttachment(
  { entityType, id }: EntityWithFiles,
  attachmentId: string,
  { entityManager, navigation, t }: FileSurroundings,
  isWanted = () => true,
): void {
  entityManager
    .getAPI()
    .getDownloadLocation(entityType as EntityType, id, attachmentId, (answer) => {
      if (!isWanted() || !isStillSignedIn(entityManager)) return
      const url = readAddress(answer)
      if (url) {
        External.openBrowser({ type: 'THIRD_PARTY', path: url, navigation, entityManager })
        return
      }
      showAlert({
        title: t('Could not open attachment'),
        message: t('Please check your internet connection and try again.'),
        buttons: [{ text: t('OK') }],
      })
    })
}

/** The same for a view that shows that the answer is on its way. */
export function useOpenAttachment(
  owner: EntityWithFiles,
  attachmentId: string,
  surroundings: FileSurroundings,
) {
  const [isOpening, setOpening] = useState(false)
  const presses = useRef(0)

  const open = () => {
    presses.current += 1
    const press = presses.current
    setOpening(true)
    openAttachment(owner, attachmentId, surroundings, () => {
      // Whoever presses again, since nothing has come, wants the file only once.
      const isLast = press === presses.current
      if (isLast) setOpening(false)
      return isLast
    })
  }
  return { isOpening, open }
}

/** Behind an attachment may be any address that somebody has written. */
function readAddress({ status, body }: ApiResponse): string | null {
  const { url } = (body ?? {}) as { url?: unknown }
  return status === 200 && typeof url === 'string' && /^https?:\/\//i.test(url) ? url : null
}
