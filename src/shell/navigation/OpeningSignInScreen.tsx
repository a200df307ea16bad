import { useEffect, useState } from 'react'
import { LoadingScreen } from '../LoadingScreen'
import { OpeningScreen } from './OpeningScreen'

let isFirst = true

/** Before a sign-in, the picture of the start stays until the first of these screens is there. */
export function OpeningSignInScreen() {
  const [isStart] = useState(() => isFirst)
  useEffect(
    () => () => {
      isFirst = false
    },
    [],
  )
  return isStart ? <LoadingScreen /> : <OpeningScreen />
}
