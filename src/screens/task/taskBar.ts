import type { Translate } from '../../i18n/lookup'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { TaskPlace } from '../../ui/base/useTaskPlace'
import { ThemeRegistry } from '../../ui/theme/ThemeRegistry'
import { getDocumentTag } from '../../ui/topbar/getDocumentTag'
import type { TopBarTagProps } from '../../ui/topbar/TopBarTag'

/** The bars above a task have its colour. */
export const getTaskBarColours = (place: TaskPlace | null) => ({
  useThemeBackground: true,
  theme: ThemeRegistry.DEFAULT,
  themeStyle: place?.themeStyle ?? 'STYLE_10',
})

/** What the top bar tells of a task's board. On a coloured bar, the two colours of the tag swap. */
export function getTaskTag(project: ProjectModel | null, t: Translate): TopBarTagProps | null {
  const tag = project && getDocumentTag(project, t)
  return tag && { ...tag, backgroundColor: tag.textColor, textColor: tag.backgroundColor }
}
