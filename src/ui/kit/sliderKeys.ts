/** What browsers and phones tell of a key alike. */
export interface KeyPress {
  nativeEvent: { key: string; ctrlKey?: boolean; metaKey?: boolean; altKey?: boolean }
  preventDefault(): void
}

const STEPS: Record<string, number> = {
  ArrowLeft: -1,
  ArrowDown: -1,
  ArrowRight: 1,
  ArrowUp: 1,
  PageDown: -5,
  PageUp: 5,
  Home: Number.NEGATIVE_INFINITY,
  End: Number.POSITIVE_INFINITY,
}

/** How far a key moves a slider: nowhere, if it is none of a slider's. */
export function countSteps({ nativeEvent }: KeyPress): number {
  const { key, ctrlKey, metaKey, altKey } = nativeEvent
  return ctrlKey || metaKey || altKey ? 0 : (STEPS[key] ?? 0)
}
