import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'

/** What a list or a collection holds, oldest first. Each of them is followed by its own view. */
export function useChildItems({ id }: ProjectBoardItemModel): readonly ProjectBoardItemModel[] {
  const items = useEntityManager().getCollection('PROJECT_BOARD_ITEM')
  return useEntityValue(items, 'add remove change:parentId', () => items.getChildren(id))
}
