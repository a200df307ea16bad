type Settle = () => void

/** Makes the wheel that still turns report where it comes to rest. At most one turns at a time. */
let settle: Settle | null = null

export function startTurning(wheel: Settle): void {
  if (settle !== wheel) settleWheel()
  settle = wheel
}

export function stopTurning(wheel: Settle): void {
  if (settle === wheel) settle = null
}

/** For buttons that take what the wheels show: a press may come before the last one has stopped. */
export function settleWheel(): void {
  const last = settle
  settle = null
  last?.()
}
