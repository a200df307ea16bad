/** What had the focus when the last key went down. */
let pressed: EventTarget | null = null

/** Whether a key is held that went down elsewhere: the focus has moved since. Is to hear of each press. */
export function isHeldFromElsewhere({ repeat, target }: KeyboardEvent): boolean {
  if (!repeat) pressed = target
  return target !== pressed
}
