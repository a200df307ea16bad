import { useEffect, useState } from 'react'

const FIRST = 30
const STEP = 60

/** Between two looks whether the finger is gone. */
const REST = 200

/** How many items are drawn yet: a large board opens with some, and fills while no finger is down. */
export function useFilling(count: number, isBusy: () => boolean): number {
  const [drawn, setDrawn] = useState(FIRST)
  useEffect(() => {
    if (drawn >= count) return
    const fill = () => {
      if (isBusy()) timer = setTimeout(fill, REST)
      else setDrawn(drawn + STEP)
    }
    let timer = setTimeout(fill)
    return () => clearTimeout(timer)
  }, [drawn, count, isBusy])
  return drawn
}
