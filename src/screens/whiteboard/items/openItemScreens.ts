import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { getNavigation } from '../../../ui/kit/screen/navigation'

export function openNotes(item: ProjectBoardItemModel): void {
  const params = { boardId: item.getProjectBoardId(), itemId: item.id }
  getNavigation()?.navigate({ routeName: 'WhiteboardNotes', params })
}

export function openComments(item: ProjectBoardItemModel): void {
  const params = { id: item.getProjectBoardId(), itemId: item.id }
  getNavigation()?.navigate({ routeName: 'WhiteboardComments', params })
}
