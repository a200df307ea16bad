import { useLayoutEffect } from 'react'
import { skipDoublePress } from './skipDoublePress'

/** For what covers others, or moves them, as it comes and as it goes. */
export function useSkipDoublePress(): void {
  useLayoutEffect(() => {
    skipDoublePress()
    return skipDoublePress
  }, [])
}
