import { useState } from 'react'
import { readDraft } from '../../../basics/disk/drafts'
import type { EntityManager } from '../../../entities/EntityManager'
import { saveText } from '../../../models/twoWriters/saveText'
import { readWholeText } from '../../../models/twoWriters/wholeTexts'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import type { DraftContent } from '../../../text/richText/types'
import { useUserId } from '../../../ui/base/useUserId'

/** What is kept of an item's editor. */
export interface LeftEdit<Edit> {
  /** For whoever can only copy it. */
  text: string
  edit: Edit
}

export const getEditPlace = ({ id }: ProjectBoardItemModel): string => `text:${id}`

/** What an editor holds, as by `useState`. It begins with what was left there the last time. */
export function useEdit<Edit>(item: ProjectBoardItemModel, begin: () => Edit) {
  const userId = useUserId()
  return useState(
    () => (userId && readDraft<LeftEdit<Edit>>(userId, getEditPlace(item))?.edit) || begin(),
  )
}

/** The styled words of an item. */
export interface TitleEdit {
  /** Undefined until something is written. */
  title?: DraftContent
  /** What stood there then. */
  begun: DraftContent
}

export const beginTitle = ({ attributes }: ProjectBoardItemModel): TitleEdit => ({
  begun: readWholeText('text', attributes) as DraftContent,
})

export function saveTitle(
  item: ProjectBoardItemModel,
  { title, begun }: TitleEdit,
  entityManager: EntityManager,
): void {
  if (title) saveText(item, 'text', { begun, mine: title }, entityManager)
}
