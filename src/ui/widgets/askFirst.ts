import type { BaseModel } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import type { Translate } from '../../i18n/lookup'
import { showAlert } from '../../platform/alerts'
import { findHeld } from '../base/findHeld'
import { whenGone } from '../base/whenGone'

interface Question<Entity extends BaseModel> {
  entityManager: EntityManager
  t: Translate
  /** What it is about. */
  entity: Entity
  /** Whether the user may do it; tells them when they may not. Left out where the right can't go. */
  isAllowed?: (entity: Entity) => boolean
  title: string
  message: string
  /** On the button that does it; "Yes" unless given. */
  answer?: string
  /** On the one that leaves everything as it is; "Cancel" unless given. */
  refusal?: string
  /** Nothing is lost by it. */
  canUndo?: boolean
  onConfirm: (entity: Entity) => void
  /** Another way to do it. */
  other?: { answer: string; onConfirm: (entity: Entity) => void }
  /** Told when nothing is done. */
  onCancel?: () => void
}

/**
 * Asks before what can't be undone. Others may delete the entity or take the right away while the question
 * stands there, and a change that the service refuses makes the client load everything anew: so the right is
 * asked for before the question, and again at the answer. The question goes with what it is about.
 */
export function askFirst<Entity extends BaseModel>({
  entityManager,
  t,
  entity,
  isAllowed = () => true,
  title,
  message,
  answer = t('Yes'),
  refusal = t('Cancel'),
  canUndo = false,
  onConfirm,
  other,
  onCancel,
}: Question<Entity>): void {
  const ifAllowed = (act: (entity: Entity) => void) => {
    const held = findHeld(entity, entityManager)
    if (held && isAllowed(held)) act(held)
    else onCancel?.()
  }
  const style = canUndo ? undefined : 'destructive'
  let stopWaiting: (() => void) | undefined
  const cancel = () => {
    stopWaiting?.()
    onCancel?.()
  }
  const toButton = (text: string, act: (entity: Entity) => void) => {
    const onPress = () => {
      stopWaiting?.()
      ifAllowed(act)
    }
    return { text, style, onPress } as const
  }
  ifAllowed(() =>
    showAlert({
      title,
      message,
      buttons: [
        { text: refusal, style: 'cancel', onPress: cancel },
        ...(other ? [toButton(other.answer, other.onConfirm)] : []),
        toButton(answer, onConfirm),
      ],
      dismissable: true,
      onDismiss: cancel,
      onShow(close) {
        stopWaiting = whenGone(entity, entityManager, () => {
          close()
          onCancel?.()
        })
      },
    }),
  )
}
