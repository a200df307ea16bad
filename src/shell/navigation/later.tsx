import { type ComponentType, useEffect, useState } from 'react'

const RETRY_DELAY = 3000

/** A browser has to fetch the code, and tries again until there is a network. */
async function fetchCode<Part>(load: () => Promise<Part>): Promise<Part> {
  for (;;) {
    try {
      return await load()
    } catch (error) {
      if ((error as Error).name !== 'AsyncRequireError') throw error
      await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY))
    }
  }
}

/**
 * A component whose code is read when it is first shown. React's own `lazy` would show it a third of a
 * second late, even when the code is there.
 */
export function later<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  Meanwhile: ComponentType<Props>,
): ComponentType<Props> {
  let loaded: ComponentType<Props> | null = null
  return function LaterPart(props) {
    const [Part, setPart] = useState(() => loaded)
    useEffect(() => {
      if (loaded) return
      void fetchCode(load).then((part) => {
        loaded = part
        setPart(() => part)
      })
    }, [])
    return Part ? <Part {...props} /> : <Meanwhile {...props} />
  }
}
