import { useState } from 'react'
import { loadBoard } from '../../models/boards/loadBoard'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import { useEntityListener } from '../../ui/base/useEntityListener'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useLoad } from '../../ui/kit/useLoad'

interface BoardContent {
  state: 'loaded' | 'loading' | 'failed'
  retry: () => void
}

/**
 * Asks the service for the categories and tasks of a board, unless the device holds them all. What was
 * held once stays: it is shown while a later load brings it again.
 */
export function useBoardContent(project: ProjectModel): BoardContent {
  const entityManager = useEntityManager()
  const [isHeld, setIsHeld] = useState(project.loaded)
  const [finish] = useState(() => () => setIsHeld(true))
  useEntityListener(project, 'import:loaded members:loaded', finish)
  const load = async (signal: AbortSignal) => {
    await loadBoard(project.id, entityManager, signal)
    finish()
  }
  const { isLoading, onRetry } = useLoad(load, { isHeld: () => isHeld })
  return { state: isHeld ? 'loaded' : isLoading ? 'loading' : 'failed', retry: onRetry }
}
