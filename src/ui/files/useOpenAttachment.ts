import { useContext, useRef, useState } from 'react'
import type { EntityManager } from '../../entities/EntityManager'
import type { Translate } from '../../i18n/lookup'
import { showAlert } from '../../platform/alerts'
import { isStillSignedIn } from '../base/isStillSignedIn'
import type { Navigation } from '../kit/screen/navigation'
import { ScreenOnTop } from '../kit/screen/ScreenOnTop'
import { External } from '../markup/External'
import { askForAddress, type EntityWithFiles } from './askForAddress'

/** What the actions on a file find around it. */
export interface FileSurroundings {
  entityManager: EntityManager
  navigation: Navigation | null
  t: Translate
}

/**
 * Asks the service where a file is to be had right now, and opens it there. Nothing follows from an answer
 * that nobody wants any more.
 */
export function openAttachment(
  owner: EntityWithFiles,
  attachmentId: string,
  { entityManager, navigation, t }: FileSurroundings,
  isWanted = () => true,
): void {
  askForAddress(
    owner,
    attachmentId,
    (path) => {
      if (!isWanted() || !isStillSignedIn(entityManager)) return
      if (path) {
        External.openBrowser({ type: 'THIRD_PARTY', path, navigation, entityManager })
        return
      }
      showAlert({
        title: t('Could not open attachment'),
        message: t('Please check your internet connection and try again.'),
        buttons: [{ text: t('OK') }],
      })
    },
    entityManager,
  )
}

/** Like `openAttachment`, for a view that shows that the answer is on its way. */
export function useOpenAttachment(
  owner: EntityWithFiles,
  attachmentId: string,
  surroundings: FileSurroundings,
) {
  const isOnTop = useContext(ScreenOnTop)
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
      return isLast && isOnTop()
    })
  }
  return { isOpening, open }
}
