import type { ViewProps } from 'react-native'
import type { Way } from './types'

/** Moves a row one step, and returns what to say of its new place. Nothing when it stays. */
type Move = (way: Way) => string | null

/** Lets the keyboard move what a finger drags. Phones have none. */
export const moveByKeys = (_move: Move, _hasColumns: boolean): ViewProps => ({})
