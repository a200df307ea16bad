import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation'
import { warn } from '../../app/log'
import type { SetOrientation } from './types'

// One after another: a lock that ends late must not undo the unlock that followed it.
let last: Promise<void> = Promise.resolve()

const next = (change: () => Promise<void>): void => {
  last = last.then(change).catch((error) => warn('Orientation: not changed', error))
}

export const lockPortrait: SetOrientation = () => next(() => lockAsync(OrientationLock.PORTRAIT_UP))
export const unlockOrientation: SetOrientation = () => next(unlockAsync)
