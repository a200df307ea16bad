import { EventBus } from '../../../app/eventBus'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { useForceRender } from '../../../ui/base/useForceRender'

/** What a list or a collection holds, oldest first. Each of them is followed by its own view. */
export function useChildItems({ id }: ProjectBoardItemModel): readonly ProjectBoardItemModel[] {
  const items = useEntityManager().getCollection('PROJECT_BOARD_ITEM')
  // What is loaded anew raises no events of its own.
  useForceRender(EventBus, 'em:user:set')
  return useEntityValue(items, 'add remove change:parentId', () => items.getChildren(id))
}
