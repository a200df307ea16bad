import { useState } from 'react'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { useForceRender } from '../../../ui/base/useForceRender'
import {
  listTaskChoices,
  settleChoices,
  startChoices,
  type TaskChoiceLists,
  type TaskChoices,
} from './taskChoices'

export interface TaskChoosing {
  choices: TaskChoices
  lists: TaskChoiceLists
  /** Unset for users who have never been asked. */
  alwaysAssignMe: boolean | null
  change: (changes: Partial<TaskChoices>) => void
}

/** What the user chooses for new tasks of a mind map. It follows what others do with the boards. */
export function useTaskChoices(paper: PaperModel): TaskChoosing {
  const entityManager = useEntityManager()
  const { user } = entityManager
  const userId = user?.id ?? null
  const alwaysAssignMe = useEntityValue(user, 'change:settings', () => {
    const setting = user?.getSetting('alwaysAssignUserToTask')
    return typeof setting === 'boolean' ? setting : null
  })
  useForceRender(paper, 'change:members')
  useForceRender(entityManager.getCollection('PROJECT'), 'add remove change')
  useForceRender(entityManager.getCollection('GROUP'), 'add remove change')
  useForceRender(entityManager.getCollection('USER'), 'add remove change')

  const [chosen, setChosen] = useState(() => startChoices(alwaysAssignMe ? userId : null))
  const choices = settleChoices(chosen, paper, entityManager)
  const change = (changes: Partial<TaskChoices>) => setChosen({ ...choices, ...changes })
  const [wasAlwaysMe, setWasAlwaysMe] = useState(alwaysAssignMe)
  if (alwaysAssignMe !== wasAlwaysMe) {
    setWasAlwaysMe(alwaysAssignMe)
    if (alwaysAssignMe && !choices.assignmentUserId) change({ assignmentUserId: userId })
  }
  return { choices, lists: listTaskChoices(choices, paper, entityManager), alwaysAssignMe, change }
}
