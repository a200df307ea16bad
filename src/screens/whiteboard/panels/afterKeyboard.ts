import { keyboard } from '../../../platform/keyboard'

/** Longer than any keyboard takes. */
const LATEST = 1000

/** Puts the keyboard away, then goes on: a sheet that moves at the same time would jump. */
export function afterKeyboard(goOn: () => void): void {
  keyboard.dismiss()
  if (!keyboard.getState().isOpen) {
    goOn()
    return
  }
  const end = () => {
    clearTimeout(timer)
    stop()
    goOn()
  }
  const timer = setTimeout(end, LATEST)
  const stop = keyboard.addListener(({ isOpen }) => {
    if (!isOpen) end()
  })
}
