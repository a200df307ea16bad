import type { GroupStyle } from '../../../models/boards/GroupModel'
import type { TaskSize } from '../../../models/tasks/taskAttributes'
import { getStyleColors } from '../../../ui/theme/ThemeRegistry'
import { LevelButton, type LevelButtonProps } from './LevelButton'

const RADII: Readonly<Record<TaskSize, number>> = { SMALL: 10, MEDIUM: 12, LARGE: 14 }

interface Props extends LevelButtonProps {
  sizeKey?: TaskSize
  themeStyle: GroupStyle
}

/** Tells a level of effort by its size. */
export function TaskEffortCircleButton({ sizeKey = 'SMALL', themeStyle, ...button }: Props) {
  const { fill, stroke } = getStyleColors(themeStyle).task
  const ring = button.selected ? stroke : '#dbdbdb'
  return <LevelButton {...button} radius={RADII[sizeKey]} ringWidth={1} ring={ring} fill={fill} />
}
