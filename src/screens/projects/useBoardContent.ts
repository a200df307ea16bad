import { useEffect, useState } from 'react'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import { useEntityListener } from '../../ui/base/useEntityListener'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useWhenOnline } from '../../ui/kit/useWhenOnline'

interface BoardContent {
  state: 'loaded' | 'loading' | 'failed'
  retry: () => void
}

/**
 * Asks the service for the categories and tasks of a board, unless the device holds them all. What was
 * held once stays: it is shown while a later load brings it again. What failed is asked for again when
 * the network is back.
 */
export function useBoardContent(project: ProjectModel): BoardContent {
  const entityManager = useEntityManager()
  const [state, setState] = useState<BoardContent['state']>(project.loaded ? 'loaded' : 'loading')
  const [attempt, setAttempt] = useState(0)
  const [finish] = useState(() => () => setState('loaded'))
  useEntityListener(project, 'import:loaded members:loaded', finish)
  const retry = () => {
    // On a slow network, one that is under way may have most of it.
    if (state !== 'failed') return
    setState('loading')
    setAttempt((count) => count + 1)
  }
  useWhenOnline(retry)
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening, and each retry
  useEffect(() => {
    if (project.loaded) return
    const request = entityManager.retrieveEntity({
      type: 'PROJECT',
      id: project.id,
      force: true,
      success: (board) => {
        entityManager.setProjectLoaded(board, true)
        finish()
      },
      error: () => setState('failed'),
    })
    return () => request?.abort()
  }, [attempt])
  return { state, retry }
}
