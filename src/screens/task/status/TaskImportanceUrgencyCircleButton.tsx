import type { TaskImportance, TaskUrgency } from '../../../models/tasks/taskAttributes'
import { LevelButton, type LevelButtonProps } from './LevelButton'

const COLORS: Readonly<Record<TaskImportance & TaskUrgency, string>> = {
  NORMAL: '#ddd',
  HIGH: '#ff852b',
  VHIGH: '#ff0000',
}

interface Props extends LevelButtonProps {
  value?: keyof typeof COLORS
}

/** Tells a level of importance or urgency by its colour. */
export function TaskImportanceUrgencyCircleButton({ value = 'NORMAL', ...button }: Props) {
  const color = COLORS[value]
  return <LevelButton {...button} radius={14} ringWidth={1.5} ring={color} fill={color} />
}
