import { useSyncExternalStore } from 'react'

/** So long a new task stands out, in milliseconds. */
const TIME = 1500

let newId: string | null = null
let timer: ReturnType<typeof setTimeout> | undefined
const listeners = new Set<() => void>()

function change(taskId: string | null): void {
  newId = taskId
  for (const listener of listeners) listener()
}

/** The user has just made it: lists that show it bring it into view, and its card is tinted. */
export function pointOut(taskId: string): void {
  clearTimeout(timer)
  timer = setTimeout(() => change(null), TIME)
  change(taskId)
}

const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}

/** The task that the user has just made. */
export const useNewTask = (): string | null => useSyncExternalStore(subscribe, () => newId)

export const useIsNewTask = (taskId: string): boolean =>
  useSyncExternalStore(subscribe, () => newId === taskId)
