import { useState } from 'react'
import type { TaskStatus } from '../../../models/tasks/taskAttributes'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useTaskRight } from '../../../ui/base/useTaskRight'
import type { SectionProps } from '../info/sectionProps'

/** Longer than two presses of a double press lie apart. */
const SETTLED = 500

/** Gives a finished task another status. Null for who may not, and then there is no control for it. */
export function useStatusChange(section: SectionProps, status: TaskStatus): (() => void) | null {
  const entityManager = useEntityManager()
  const right = useTaskRight(section, 'update/status')
  const [shownAt] = useState(() => performance.now())
  if (!right.isGranted) return null
  return () => {
    // The second half of a double press was meant for what stood here before.
    if (performance.now() - shownAt < SETTLED) return
    if (right.ask()) section.task.updateStatus(entityManager, status)
  }
}
