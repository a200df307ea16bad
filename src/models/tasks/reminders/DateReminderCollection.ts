import { isEqual } from '../../../basics/isEqual'
import { BaseCollection } from '../../../entities/BaseCollection'
import type { EntityManager } from '../../../entities/EntityManager'
import { DateReminderModel } from './DateReminderModel'
import type { DateReminderType } from './dateReminderAttributes'

export class DateReminderCollection extends BaseCollection<DateReminderModel> {
  static override readonly model = DateReminderModel

  filterByHasDate(entityManager: EntityManager): DateReminderCollection {
    return this.keep((reminder) => reminder.hasDate(entityManager))
  }

  filterByEntityId(entityId: string): DateReminderCollection {
    return this.keep((reminder) => reminder.get('entityId') === entityId && !reminder.isDeleted())
  }

  /** Deleted ones too. */
  filterByEntityIds(entityIds: readonly string[]): DateReminderCollection {
    const wanted = new Set<string | undefined>(entityIds)
    return this.keep((reminder) => wanted.has(reminder.get('entityId')))
  }

  filterByType(type: DateReminderType): DateReminderCollection {
    return this.keep((reminder) => reminder.get('type') === type)
  }

  filterByUserId(userId: string): DateReminderCollection {
    return this.keep((reminder) => reminder.get('userId') === userId)
  }

  /** Those whose data holds all of these values. */
  filterByData(values: Record<string, unknown>): DateReminderCollection {
    const wanted = Object.entries(values)
    return this.keep((reminder) => {
      const data: Record<string, unknown> = reminder.get('data') ?? {}
      return wanted.every(([key, value]) => isEqual(data[key], value))
    })
  }

  // Promised to other programs. Nothing here calls what follows.

  filterByTypes(types: readonly DateReminderType[]): DateReminderCollection {
    const wanted = new Set<string | undefined>(types)
    return this.keep((reminder) => wanted.has(reminder.get('type')))
  }

  /** The earliest first, before them those without a time. */
  orderByRemindAt(): DateReminderCollection {
    return this.derive(this.sortBy((reminder) => new Date(reminder.get('remindAt') ?? 0).getTime()))
  }
}
