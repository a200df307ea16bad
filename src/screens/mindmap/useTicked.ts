import { useCallback, useState } from 'react'

/** Ids in the order in which their rows were ticked. */
export function useTicked() {
  const [ticked, setTicked] = useState<readonly string[]>([])
  const toggle = useCallback(
    (_event: unknown, id: string) =>
      setTicked((now) => (now.includes(id) ? now.filter((each) => each !== id) : [...now, id])),
    [],
  )
  const clear = useCallback(() => setTicked([]), [])
  return { ticked, toggle, clear }
}
