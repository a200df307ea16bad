import { Dimensions, Keyboard, type KeyboardEvent, Platform } from 'react-native'
import { coveredHeight } from './coveredHeight'
import type { KeyboardFacility, KeyboardState } from './types'

export type * from './types'

const CLOSED = { isOpen: false, covered: 0 }
const [SHOW, HIDE] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const)

const handlers = new Set<(state: KeyboardState) => void>()
let own = CLOSED
let state: KeyboardState = { isOpen: false, height: 0, barHeight: 0 }

function update(next: typeof own, barHeight = state.barHeight): void {
  own = next
  state = { isOpen: next.isOpen, height: next.covered + barHeight, barHeight }
  for (const handler of [...handlers]) handler(state)
}

const readCovered = ({ endCoordinates }: KeyboardEvent): number =>
  Platform.OS === 'ios'
    ? endCoordinates.height
    : coveredHeight(endCoordinates, Dimensions.get('screen').height)

Keyboard.addListener(SHOW, (event) => update({ isOpen: true, covered: readCovered(event) }))
Keyboard.addListener(HIDE, () => update(CLOSED))

export const keyboard: KeyboardFacility = {
  getState: () => state,
  addListener(handler) {
    handlers.add(handler)
    return () => handlers.delete(handler)
  },
  setBarHeight: (height) => update(own, height),
  dismiss: () => Keyboard.dismiss(),
}
