import { useState } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { TaskModel } from '../../../models/tasks/TaskModel'
import { isStillSignedIn } from '../../../ui/base/isStillSignedIn'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import type { Navigation } from '../../../ui/kit/screen/navigation'
import { useMapLoad } from '../../../ui/pickers/useMapLoad'
import { mayEditBranch } from '../../../ui/rights/branchRights'
import { Toast } from '../../../ui/widgets/Toast'

export interface MapLink {
  task: TaskModel
  paperId: string | null
  /** The branch that links the task, if one does. */
  branch: PaperItemModel | null
  /** Called once another branch links it. */
  onLink?: (branchId: string) => void
  navigation: Navigation
}

interface Place {
  paperId: string | null
  branchId: string | null
}

/**
 * Moves the link of a task to another mind map or branch. What the user chooses shows at once, but the
 * link stays where it is until the map has come, and for good if it doesn't.
 */
export function useMapLink({ task, paperId, branch, onLink, navigation }: MapLink) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const branches = entityManager.getCollection('PAPER_ITEM')
  const [chosen, setChosen] = useState<Place | null>(null)
  const shown: Place = chosen ?? { paperId, branchId: branch?.id ?? null }
  const { isLoading, load } = useMapLoad()

  /** False when the user may not do it, or when what was to be linked has gone meanwhile. */
  const moveTo = (target: PaperItemModel | null | undefined): boolean => {
    const isHeld = entityManager.getCollection('TASK').get(task.id) === task
    if (target === undefined || !isHeld) return false
    const source = branches.get(branch?.id) ?? null
    const surroundings = { entityManager, navigation, t }
    for (const each of [source, target]) {
      if (each && !mayEditBranch(each, 'update/linkedEntities', surroundings)) return false
    }
    source?.removeTask(entityManager, task.id)
    target?.addTask(entityManager, task.id)
    if (target) onLink?.(target.id)
    return true
  }

  const loadOrTell = async (id: string | null) => {
    const outcome = await load(id)
    if (!isStillSignedIn(entityManager)) return 'dropped'
    if (outcome === 'failed') {
      Toast.show(t('Please check your internet connection and try again.'))
    }
    return outcome
  }

  const chooseMap = async (id: string | null): Promise<void> => {
    if (id === paperId) {
      setChosen(null)
      await loadOrTell(id)
      return
    }
    setChosen({ paperId: id, branchId: null })
    const outcome = await loadOrTell(id)
    if (outcome === 'dropped') return
    const root = id ? branches.filterRootsByPaperIdAndTypes(id, ['node', 'mainidea']).at(0) : null
    const isMoved = outcome === 'held' && moveTo(root)
    setChosen(isMoved ? { paperId: id, branchId: root?.id ?? null } : null)
  }

  const chooseBranch = (id: string | null): void => {
    if (moveTo(id ? branches.get(id) : null)) setChosen({ paperId: shown.paperId, branchId: id })
  }

  return { shown, isLoading, load, loadOrTell, chooseMap, chooseBranch }
}
