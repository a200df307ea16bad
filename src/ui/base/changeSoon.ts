import { AppState } from 'react-native'

const TIME_TO_TAKE_BACK = 1000

const waiting = new Set<() => void>()

/**
 * Makes a change a second later, also when what was pressed has gone by then, or the user, who may have
 * signed out. Who pressed by mistake takes it back before anybody hears of it: this returns how.
 */
export function changeSoon(change: () => void): () => void {
  const run = () => {
    cancel()
    change()
  }
  const timer = setTimeout(run, TIME_TO_TAKE_BACK)
  const cancel = () => {
    clearTimeout(timer)
    waiting.delete(run)
  }
  waiting.add(run)
  return cancel
}

// The app may never run again.
AppState.addEventListener('change', (state) => {
  if (state === 'active') return
  for (const run of [...waiting]) run()
})
