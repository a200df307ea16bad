import { createSharedState } from '../kit/sharedState'

/** The accessory id of the text field that has the focus. One field has it, so the app has one id. */
export const accessoryFocus = createSharedState<string | null>(null)

let focusedField: object | null = null

export function takeAccessoryFocus(field: object, id: string | null): void {
  focusedField = field
  accessoryFocus.set(id)
}

/** Nothing changes where another field has the focus by now, even one with the same bar. */
export function leaveAccessoryFocus(field: object): void {
  if (field !== focusedField) return
  focusedField = null
  accessoryFocus.set(null)
}
