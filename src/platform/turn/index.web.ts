import type { NextTurn } from './types'

// A timer would cost 4 ms a turn in a browser, and a second in a hidden tab.
const channel = new MessageChannel()
const waiting: (() => void)[] = []
let next = 0

channel.port1.onmessage = () => {
  const run = waiting[next]
  next += 1
  if (next === waiting.length) {
    waiting.length = 0
    next = 0
  }
  run?.()
}

export const nextTurn: NextTurn = (run) => {
  waiting.push(run)
  channel.port2.postMessage(null)
}
