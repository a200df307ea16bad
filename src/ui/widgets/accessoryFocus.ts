import { createSharedState } from '../kit/sharedState'

/** The accessory id of the text field that has the focus. One field has it, so the app has one id. */
export const accessoryFocus = createSharedState<string | null>(null)
