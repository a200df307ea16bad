import type { ViewProps } from 'react-native'
import type { MovedRow } from './types'

/** Lets the keyboard move what a finger drags. Phones have none. */
export const moveByKeys = (_row: MovedRow): ViewProps => ({})
