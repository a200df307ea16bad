import type { TaskStatus } from '../../../models/tasks/taskAttributes'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useTaskRight } from '../../../ui/rights/useTaskRight'
import type { SectionProps } from '../info/sectionProps'

/** Gives a finished task another status. Null for who may not, and then there is no control for it. */
export function useStatusChange(section: SectionProps, status: TaskStatus): (() => void) | null {
  const entityManager = useEntityManager()
  const right = useTaskRight(section, 'update/status')
  if (!right.isGranted) return null
  return () => {
    if (right.ask()) section.task.updateStatus(entityManager, status)
  }
}
