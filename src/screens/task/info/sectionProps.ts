import type { GroupStyle } from '../../../models/boards/groupAttributes'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import type { TaskModel } from '../../../models/tasks/TaskModel'
import type { ScreenNavigation } from '../../../ui/kit/screen/navigation'

/**
 * What every row of the task screen gets. They stay the same while the task changes, so that a row is
 * drawn again only when what it shows has changed: `useTaskValue` follows it.
 */
export interface SectionProps {
  task: TaskModel
  /** Null for a task without a board, or while the device doesn't hold the board. */
  project: ProjectModel | null
  /** Colours the task: that of its outermost category. */
  themeStyle: GroupStyle
  navigation: ScreenNavigation
}
