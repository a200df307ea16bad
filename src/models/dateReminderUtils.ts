import type { EntityManager } from '../entities/EntityManager'
import { PatchBuilder } from '../entities/PatchBuilder'
import type { Patch } from '../entities/patchEngine'
import type { UserDate } from './attributeTypes'
import type { DateReminderAttributes, DateReminderModel } from './DateReminderModel'
import type { UserModel } from './UserModel'

type RemindBefore = Pick<
  DateReminderAttributes,
  'remindBeforeDuration' | 'remindBeforeType' | 'remindBeforeAtTime'
>

/** How long ahead of such a date the user wants to be reminded. */
export function getRemindBeforeDefaults(user: UserModel, { hasTime }: UserDate): RemindBefore {
  const read = (key: string) =>
    user.getSetting(`defaultRemindBefore${hasTime ? '' : 'AllDay'}${key}`)
  const duration = read('Duration')
  const type = read('Type') as RemindBefore['remindBeforeType'] | undefined
  const atTime = read('AtTime') as string | undefined
  return {
    remindBeforeDuration: typeof duration === 'number' ? duration : hasTime ? 10 : 1,
    remindBeforeType: type || (hasTime ? 'MINUTES' : 'DAYS'),
    remindBeforeAtTime: hasTime ? null : atTime || '09:00',
  }
}

type RealignOptions = {
  entityManager: EntityManager
  reminder: DateReminderModel
  user: UserModel
  /** The reminded date as it is now. */
  date: UserDate
}

/** What a reminder needs when its date has got or lost its time of day; none where all fits. */
export function createRemindBeforeUpdatePatches({ reminder, user, date }: RealignOptions): Patch[] {
  const builder = new PatchBuilder()
  for (const [name, value] of Object.entries(getRemindBeforeDefaults(user, date))) {
    if (reminder.get(name as keyof RemindBefore) !== value) builder.update(name, value)
  }
  return builder.getPatches()
}
