import type { StyleProp, TextStyle } from 'react-native'
import { clipText } from '../../text/clipText'
import { useEntityManager } from '../base/useEntityManager'
import { useEntityValue } from '../base/useEntityValue'
import { Text } from '../widgets/Text'

const MAX_LENGTH = 80
const EVENTS = 'add change remove'

interface TaskBreadcrumbProps {
  projectId: string | null
  groupId: string | null
  style: StyleProp<TextStyle>
  separator?: string
  numberOfLines?: number
}

/** The names of a task's board and category. The inbox is no place worth naming. */
export function TaskBreadcrumb({
  projectId,
  groupId,
  separator = ' / ',
  ...look
}: TaskBreadcrumbProps) {
  const entityManager = useEntityManager()
  const projects = entityManager.getCollection('PROJECT')
  const groups = entityManager.getCollection('GROUP')
  const boardName = useEntityValue(projects, EVENTS, () => {
    const board = projects.get(projectId)
    return !board || board.isTypeInbox() ? '' : clipText(board.get('name'), MAX_LENGTH)
  })
  const groupName = useEntityValue(groups, EVENTS, () =>
    clipText(groups.get(groupId)?.get('name') ?? '', MAX_LENGTH),
  )
  const text = [boardName, groupName].filter(Boolean).join(separator)
  return text ? <Text {...look}>{text}</Text> : null
}
