import { Importances, Sizes, Statuses, Urgencies } from './taskAttributes'

export const taskDefaults = {
  status: Statuses.NOT_STARTED,
  percentComplete: 0,
  importance: Importances.NORMAL,
  urgency: Urgencies.NORMAL,
  size: Sizes.MEDIUM,
}
