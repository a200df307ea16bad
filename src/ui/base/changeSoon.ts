import { beforeLeaving } from './beforeLeaving'

const TIME_TO_TAKE_BACK = 1000

/**
 * Makes a change a second later, also when what was pressed has gone by then, and at once when the user
 * signs out. Who pressed by mistake takes it back before anybody hears of it: this returns how.
 */
export function changeSoon(change: () => void, pause = TIME_TO_TAKE_BACK): () => void {
  const run = () => {
    takeBack()
    change()
  }
  const timer = setTimeout(run, pause)
  const forget = beforeLeaving(run)
  const takeBack = () => {
    clearTimeout(timer)
    forget()
  }
  return takeBack
}
