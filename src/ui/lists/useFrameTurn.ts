import { useEffect, useState } from 'react'

/** A slow phone draws so many and still shows each step of a scroll. */
const ROWS_PER_FRAME = 3

interface Waiting {
  /** From what the user looks at. */
  getDistance: () => number
  draw: () => void
}

const waiting = new Set<Waiting>()
let turnsLeft = ROWS_PER_FRAME
let isFrameAsked = false

function askForFrame(): void {
  if (isFrameAsked) return
  isFrameAsked = true
  requestAnimationFrame(() => {
    isFrameAsked = false
    const rows = [...waiting].sort((a, b) => a.getDistance() - b.getDistance())
    const next = rows.slice(0, ROWS_PER_FRAME)
    turnsLeft = ROWS_PER_FRAME - next.length
    for (const row of next) {
      waiting.delete(row)
      row.draw()
    }
    if (next.length > 0) askForFrame()
  })
}

function takeTurn(): boolean {
  askForFrame()
  if (waiting.size > 0 || turnsLeft === 0) return false
  turnsLeft -= 1
  return true
}

/**
 * Spreads rows that come into view at once over several frames, the nearest first: true from the frame
 * on in which this one has its turn. What is `urgent` doesn't wait.
 */
export function useFrameTurn(isUrgent: boolean, getDistance: () => number): boolean {
  const [hasTurn, setHasTurn] = useState(() => isUrgent || takeTurn())
  useEffect(() => {
    if (hasTurn) return
    const row = { getDistance, draw: () => setHasTurn(true) }
    waiting.add(row)
    askForFrame()
    return () => void waiting.delete(row)
  }, [hasTurn, getDistance])
  return hasTurn
}
