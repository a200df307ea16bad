import { useEffect, useRef } from 'react'
import { EventBus } from '../../../app/eventBus'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { useForceRender } from '../../../ui/base/useForceRender'
import type { ScreenNavigation } from '../../../ui/kit/navigation'
import { leaveGoneBoard } from '../leaveGoneBoard'

/**
 * Follows a board. Null while the device doesn't hold it. When it goes, since somebody has deleted it or
 * the user isn't a member any more, nothing that is open about it is of use: the way leads home, at once
 * or as soon as the user comes back to the screen. The inbox is a board without details.
 */
export function useOpenBoard(projectId: string, navigation: ScreenNavigation): ProjectModel | null {
  const projects = useEntityManager().getCollection('PROJECT')
  // A load of all data tells no listeners.
  useForceRender(EventBus, 'em:user:set')
  const held = useEntityValue(projects, 'add remove', () => projects.get(projectId) ?? null)
  useForceRender(held)
  const project = held?.isTypeInbox() ? null : held
  const last = useRef(held)
  last.current = held ?? last.current
  const gone = project ? null : last.current
  useEffect(() => {
    if (!gone) return
    const leave = () => {
      if (gone.isTypeInbox()) navigation.reset([{ routeName: 'Home' }])
      else leaveGoneBoard(gone, navigation)
    }
    if (!navigation.isFocused()) return navigation.onFocus(leave)
    leave()
  }, [gone, navigation])
  return project
}
