import { BaseModel } from '../../../entities/BaseModel'
import { emptyMap } from '../../../entities/defaults'
import type { EntityManager } from '../../../entities/EntityManager'
import type { Translate } from '../../../i18n/lookup'
import type { TextKey } from '../../../i18n/tables'
import type { UserDate } from '../../attributeTypes'
import type { TaskModel } from '../TaskModel'
import {
  type DateReminderAttributes,
  dateReminderFields,
  RemindBeforeAllDayTypes,
  RemindBeforeTypes,
  Types,
} from './dateReminderAttributes'
import { findRemindedDate } from './remindedDate'

const REMIND_TYPE_LABELS: Readonly<Record<string, TextKey | undefined>> = {
  MINUTES: 'min(s)',
  HOURS: 'hour(s)',
  DAYS: 'day(s)',
}

/** Reminds one user ahead of a date of a task. */
export class DateReminderModel extends BaseModel<DateReminderAttributes> {
  static readonly Types = Types
  static readonly RemindBeforeTypes = RemindBeforeTypes
  static readonly RemindBeforeAllDayTypes = RemindBeforeAllDayTypes

  static override readonly entityType = 'DATE_REMINDER'

  static override readonly fields = dateReminderFields

  static override readonly defaultValues = {
    data: emptyMap,
    remindBeforeDuration: 10,
    remindBeforeType: RemindBeforeTypes.MINUTES,
  }

  static GetRemindTypeStrings(remindType: string, t: Translate): string {
    const label = REMIND_TYPE_LABELS[remindType]
    if (!label) throw new Error(`No remind type label defined for remindType=${remindType}`)
    return t(label)
  }

  getParentEntityType(): 'TASK' | null {
    const type = this.get('type')
    return type && Object.hasOwn(Types, type) ? 'TASK' : null
  }

  isParentEntityTypeTask(): boolean {
    return this.getParentEntityType() === 'TASK'
  }

  getParentEntity(entityManager: EntityManager): TaskModel | undefined {
    if (!this.isParentEntityTypeTask()) return undefined
    return entityManager.getCollection('TASK').get(this.get('entityId'))
  }

  /** The date that the user is reminded of; null when it is gone. */
  getDate(entityManager: EntityManager): UserDate | null {
    return findRemindedDate(this.getParentEntity(entityManager), this.get('type'), this.get('data'))
  }

  hasDate(entityManager: EntityManager): boolean {
    return this.getDate(entityManager) !== null
  }
}
