import type { OnMultiWindowChange } from './types'

/** Only phones and tablets have such a mode. */
export const onMultiWindowChange: OnMultiWindowChange = () => {}
