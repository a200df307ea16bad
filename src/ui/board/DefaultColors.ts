import type { TaskUrgency, TaskZone } from '../../models/tasks/taskAttributes'

/** The colours of columns that are no categories. */
export const DEFAULT_COLORS = {
  zone: { NOW: '#ddd', NEXT: '#ff852b', LATER: '#ff0000' } satisfies Record<TaskZone, string>,
  urgency: { NORMAL: '#ddd', HIGH: '#ff852b', VHIGH: '#ff0000' } satisfies Record<
    TaskUrgency,
    string
  >,
}
