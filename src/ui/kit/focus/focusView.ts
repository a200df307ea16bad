import type { View } from 'react-native'

/** On phones only text fields can have the focus. */
export function focusView(_view: View | null): void {}
