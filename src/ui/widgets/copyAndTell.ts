import { log } from '../../log'
import { copyText } from '../../platform/clipboard'
import { Toast } from './Toast'

/** Puts a text on the clipboard. The message says that it is there. */
export function copyAndTell(text: string, message: string): void {
  copyText(text).then(
    () => Toast.show(message),
    (error) => log('Clipboard: Failed to copy a text', error),
  )
}
