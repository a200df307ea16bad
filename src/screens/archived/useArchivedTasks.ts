import { useEffect, useRef, useState } from 'react'
import type { Done, RequestHandle } from '../../api/types'
import { askForEntities } from '../../entities/askForEntities'
import { loadAnswer } from '../../entities/loadAnswer'
import { i18n } from '../../i18n/i18n'
import { useEntityManager } from '../../ui/base/useEntityManager'
import type { Week } from '../../ui/weeks/weeks'
import { Toast } from '../../ui/widgets/Toast'

/**
 * Asks the service for what was archived in a week, for each week and after each choice of a person.
 * Whether the answer is still to come.
 */
export function useArchivedTasks(
  { start, end }: Week,
  choice: number,
  projectId?: string,
): boolean {
  const entityManager = useEntityManager()
  const [gt, lt] = [start.toISOString(), end.toISOString()]
  const wanted = `${gt} ${choice}`
  const [answered, setAnswered] = useState<string | null>(null)
  /** Whoever leaves the screen still has use for the answer, but not for that of an earlier choice. */
  const last = useRef<RequestHandle>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another choice asks once more
  useEffect(() => {
    let isNewest = true
    const place = projectId ? { projectId } : { includeTasksWithoutProjects: true }
    last.current?.abort()
    const ask = (done: Done) => entityManager.getAPI().getArchivedTasks({ gt, lt, ...place }, done)
    last.current = askForEntities(entityManager, ask, (answer) => {
      if (answer.status === 200) loadAnswer(entityManager, answer.body)
      else if (isNewest) Toast.show(i18n.t('Loading archived tasks failed'))
      if (isNewest) setAnswered(wanted)
    })
    return () => {
      isNewest = false
    }
  }, [entityManager, gt, lt, projectId, choice])
  return answered !== wanted
}
