import { useEffect, useState } from 'react'

/** Most answers come sooner, and a spinner that is gone at once would only flicker. */
const PATIENCE = 500

/** Whether something has been on its way for so long that the user should hear of it. */
export function useIsSlow(isLoading: boolean): boolean {
  const [isSlow, setIsSlow] = useState(false)
  useEffect(() => {
    if (!isLoading) return
    const timer = setTimeout(() => setIsSlow(true), PATIENCE)
    return () => {
      clearTimeout(timer)
      setIsSlow(false)
    }
  }, [isLoading])
  return isLoading && isSlow
}
