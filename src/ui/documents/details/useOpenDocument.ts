import { type RefObject, useEffect, useRef } from 'react'
import { EventBus } from '../../../app/eventBus'
import type { DocumentCollection } from '../../../models/documents/DocumentCollection'
import type { DocumentModel } from '../../../models/documents/DocumentModel'
import { useEntityValue } from '../../base/useEntityValue'
import { useForceRender } from '../../base/useForceRender'
import { whenFocused } from '../../base/whenFocused'
import type { ScreenNavigation } from '../../kit/screen/navigation'
import { leaveGoneDocument } from './leaveGoneDocument'

/** The inbox is a task board without details. */
const isInbox = (document: DocumentModel): boolean => document.get('type') === 'INBOX'

interface OpenDocument<M extends DocumentModel> {
  documents: DocumentCollection<M>
  id: string
  navigation: ScreenNavigation
  /** True while the user's own deletion is on its way: the screen then leads away by itself. */
  isDeleting?: RefObject<boolean>
}

/**
 * Follows a document. Null while the device doesn't hold it. When it goes, since somebody has deleted it or
 * the user isn't a member any more, nothing that is open about it is of use: the way leads home, at once
 * or as soon as the user comes back to the screen.
 */
export function useOpenDocument<M extends DocumentModel>({
  documents,
  id,
  navigation,
  isDeleting,
}: OpenDocument<M>): M | null {
  // A load of all data tells no listeners.
  useForceRender(EventBus, 'em:user:set')
  const held = useEntityValue(documents, 'add remove', () => documents.get(id) ?? null)
  useForceRender(held)
  const document = held && isInbox(held) ? null : held
  const last = useRef(held)
  last.current = held ?? last.current
  const gone = document ? null : last.current
  useEffect(() => {
    // A deletion that was refused brings the document back.
    if (!gone && isDeleting) isDeleting.current = false
    if (!gone || isDeleting?.current) return
    return whenFocused(navigation, () => {
      if (isInbox(gone)) navigation.reset([{ routeName: 'Home' }])
      else leaveGoneDocument(gone, navigation)
    })
  }, [gone, navigation, isDeleting])
  return document
}
