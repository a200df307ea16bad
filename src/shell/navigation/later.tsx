import { type ComponentType, useEffect, useState } from 'react'
import { renewApp } from '../../platform/util'

const RETRY_DELAY = 3000

/**
 * A component whose code is read when it is first shown. React's own `lazy` would show it a third of a second
 * late, even when the code is there.
 */
export function later<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  Meanwhile: ComponentType<Props>,
) {
  let loaded: ComponentType<Props> | null = null

  /**
   * A browser has to fetch the code, and tries again until there is a network. The file is gone when the
   * server has another build by now: once somebody waits for it, the page changes over to that one.
   */
  async function fetchPart(isAwaited: () => boolean): Promise<ComponentType<Props>> {
    while (!loaded) {
      try {
        loaded = await load()
      } catch (error) {
        // A network that wants a login first may have answered with its page, which then counts as the code.
        const isBroken = (error as Error).name !== 'AsyncRequireError'
        if (isAwaited()) await renewApp(isBroken, isAwaited)
        if (isBroken) throw error
        await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY))
      }
    }
    return loaded
  }

  return function LaterPart(props: Props) {
    const [Part, setPart] = useState(() => loaded)
    useEffect(() => {
      if (Part) return
      let isShown = true
      void fetchPart(() => isShown).then((part) => setPart(() => part))
      return () => {
        isShown = false
      }
    }, [Part])
    return Part ? <Part {...props} /> : <Meanwhile {...props} />
  }
}
