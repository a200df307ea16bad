import { Keyboard, Platform } from 'react-native'
import type { KeyboardFacility, KeyboardState } from './types'

export type * from './types'

const CLOSED: KeyboardState = { isOpen: false, height: 0 }
const [SHOW, HIDE] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const)

const handlers = new Set<(state: KeyboardState) => void>()
let state = CLOSED

function update(next: KeyboardState): void {
  state = next
  for (const handler of [...handlers]) handler(state)
}

Keyboard.addListener(SHOW, ({ endCoordinates }) =>
  update({ isOpen: true, height: endCoordinates.height }),
)
Keyboard.addListener(HIDE, () => update(CLOSED))

export const keyboard: KeyboardFacility = {
  getState: () => state,
  addListener(handler) {
    handlers.add(handler)
    return () => handlers.delete(handler)
  },
  dismiss: () => Keyboard.dismiss(),
}
