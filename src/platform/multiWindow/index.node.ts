import type { OnMultiWindowChange } from './types'

const handlers: ((isInMultiWindowMode: boolean) => void)[] = []

export const onMultiWindowChange: OnMultiWindowChange = (handler) => {
  handlers.push(handler)
}

export function reportMultiWindow(isInMultiWindowMode: boolean): void {
  for (const handler of handlers) handler(isInMultiWindowMode)
}
