import type { BaseModel } from '../../entities/BaseModel'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alerts'
import type { QueuedMessage } from '../../sync/messages'
import type { Controller } from './Controller'
import { findEntity } from './syncResults'

/** What users have named or written; which of them it is depends on the type. */
const NAMES = ['name', 'fullname', 'cleanText', 'plainText', 'text'] as const

const LONGEST_NAME = 60

/** Tells the user of a change that stays on this device, because nothing takes so large a message. */
export function tellOfLargeChange(controller: Controller, message: QueuedMessage): void {
  const name = getName(findEntity(controller, message))
  showAlert({
    title: i18n.t('Change too large'),
    message: name
      ? i18n.t(
          'A change to “{{name}}” is too large to be synced. It stays on this device and is tried again at the next start.',
          { name },
        )
      : i18n.t(
          'A change is too large to be synced. It stays on this device and is tried again at the next start.',
        ),
  })
}

function getName(entity: BaseModel | undefined): string {
  const name = NAMES.map((attribute) => entity?.get(attribute)).find(
    (value): value is string => typeof value === 'string' && value.trim() !== '',
  )
  if (!name) return ''
  return name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME)}…` : name
}
