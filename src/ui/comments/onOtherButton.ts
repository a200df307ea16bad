import type { ViewProps } from 'react-native'

/** Phones have no mouse: a long press does it there. */
export const onOtherButton = (_open: (() => void) | undefined): ViewProps => ({})
