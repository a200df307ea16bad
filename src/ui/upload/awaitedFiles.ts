import { keepDraft, listDrafts, readDraft } from '../../app/drafts'
import type { EntityManager } from '../../entities/EntityManager'
import { i18n } from '../../i18n/i18n'
import { deleteItem } from '../../models/whiteboards/deleteItem'
import type { ProjectBoardItemModel } from '../../models/whiteboards/ProjectBoardItemModel'
import { showAlert } from '../../platform/alerts'
import { findHeld } from '../base/findHeld'
import { hasItemRight } from '../rights/whiteboardRights'
import type { UploadManager } from './UploadManager'

/** The names of files on their way, kept by the element of a whiteboard that was made for them. */
const PLACE = 'awaited:'

/** Should the app end before they have come, its next start takes the element away. */
export function awaitFiles(
  item: ProjectBoardItemModel,
  names: readonly string[],
  { user }: EntityManager,
): void {
  if (user) keepDraft(user.id, PLACE + item.id, names)
}

/** No more files will come. An element that has none would stay empty for everybody. */
export function stopAwaiting(item: ProjectBoardItemModel, entityManager: EntityManager): void {
  if (entityManager.user) keepDraft(entityManager.user.id, PLACE + item.id, null)
  const held = findHeld(item, entityManager)
  if (!held || held.getAttachments().length > 0) return
  if (hasItemRight(held, 'update/deleted', entityManager)) deleteItem(held, entityManager)
}

/** Tells of files that an earlier run of the app, or an earlier load of all data, has cut off. */
export function tellOfLostFiles(entityManager: EntityManager, uploadManager: UploadManager): void {
  const userId = entityManager.user?.id ?? ''
  const places = listDrafts(userId).filter((place) => place.startsWith(PLACE))
  const lost = places.flatMap((place) => {
    const entityId = place.slice(PLACE.length)
    const item = entityManager.getCollection('PROJECT_BOARD_ITEM').get(entityId)
    const isOnItsWay = uploadManager.getLinkedUploads({ type: 'UPLOAD', entityId }).length > 0
    // Those of a whiteboard that isn't held yet wait for a later start.
    if (!item || isOnItsWay) return []
    const names = readDraft<string[]>(userId, place) ?? []
    stopAwaiting(item, entityManager)
    return names
  })
  if (lost.length > 0) void showLost(lost)
}

async function showLost(names: readonly string[]): Promise<void> {
  await i18n.arrival
  const advice = i18n.t(
    'The app was closed before these files had reached the Whiteboard. Please add them again.',
  )
  showAlert({ title: i18n.t('Upload failed'), message: `${names.join('\n')}\n\n${advice}` })
}
