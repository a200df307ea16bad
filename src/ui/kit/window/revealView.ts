import type { View } from 'react-native'

/** On phones, nothing but the list around a view can scroll to it. */
export function revealView(_view: View | null): void {}
