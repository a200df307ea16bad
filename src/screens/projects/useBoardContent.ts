import { useEffect, useState } from 'react'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import { useEntityListener } from '../../ui/base/useEntityListener'
import { useEntityManager } from '../../ui/base/useEntityManager'

/**
 * Asks the service for the categories and tasks of a board, unless the device holds them all. What was
 * held once stays: it is shown while a later load brings it again.
 */
export function useBoardContent(project: ProjectModel): 'loaded' | 'loading' | 'failed' {
  const entityManager = useEntityManager()
  const [state, setState] = useState<'loaded' | 'loading' | 'failed'>(
    project.loaded ? 'loaded' : 'loading',
  )
  const [finish] = useState(() => () => setState('loaded'))
  useEntityListener(project, 'import:loaded members:loaded', finish)
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening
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
  }, [])
  return state
}
