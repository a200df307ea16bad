import type { WritingPlace } from './selection'
import { type PictureTarget, type Sent, sendPicture } from './sendPicture'

/** Phones turn the format of their cameras into one of these, as they are named. */
export const PICTURE_TYPES = 'image/png,image/jpeg,image/gif,image/webp'

export interface Pictures {
  add(files: readonly File[]): void
  /** Sends the pictures that came inside of pasted text. */
  sendPasted(): void
  /** Waits for all that are on their way; false when one of them got lost. */
  settle(): Promise<boolean>
}

/** "sending" while any is on its way. */
export type PictureState = 'sending' | 'sent' | 'refused' | 'failed'

/** Pictures show at once, and get their lasting address when the service has them. */
export function createPictures(
  notes: HTMLElement,
  place: WritingPlace,
  target: PictureTarget,
  onState: (state: PictureState) => void,
): Pictures {
  const onTheWay = new Set<Promise<boolean>>()
  let lastNumber = 0

  function send(image: HTMLImageElement, file: Blob): void {
    const sending = sendPicture(file, target).then((answer) => {
      onTheWay.delete(sending)
      // What the user has taken out meanwhile is no loss.
      const isLost = typeof answer === 'string' && image.isConnected
      finish(image, answer)
      if (isLost) onState(answer)
      else onState(onTheWay.size > 0 ? 'sending' : 'sent')
      return !isLost
    })
    onTheWay.add(sending)
    onState('sending')
  }

  function finish(image: HTMLImageElement, answer: Sent): void {
    if (typeof answer === 'object') {
      const shown = image.src
      image.src = answer.link
      image.removeAttribute('data-sending')
      URL.revokeObjectURL(shown)
    } else if (image.isConnected) {
      const range = document.createRange()
      range.selectNode(image)
      // By the browser's own editing, so that undo goes on working.
      place.visit(range, () => document.execCommand('delete'))
    }
  }

  const nextNumber = () => {
    lastNumber += 1
    return String(lastNumber)
  }

  return {
    add(files) {
      place.restore()
      for (const file of files) {
        const number = nextNumber()
        const shown = URL.createObjectURL(file)
        document.execCommand('insertHTML', false, `<img src="${shown}" data-sending="${number}">`)
        const image = notes.querySelector<HTMLImageElement>(`img[data-sending="${number}"]`)
        if (image) send(image, file)
      }
    },
    sendPasted() {
      for (const image of notes.querySelectorAll<HTMLImageElement>('img[data-pasted]')) {
        image.removeAttribute('data-pasted')
        image.dataset.sending = nextNumber()
        send(image, readDataAddress(image.src))
      }
    },
    async settle() {
      let isComplete = true
      while (onTheWay.size > 0) {
        const results = await Promise.all(onTheWay)
        isComplete &&= results.every(Boolean)
      }
      return isComplete
    },
  }
}

function readDataAddress(address: string): Blob {
  const [head = '', data = ''] = address.split(',', 2)
  const text = /;base64$/i.test(head) ? atob(data) : decodeURIComponent(data)
  const bytes = Uint8Array.from(text, (letter) => letter.charCodeAt(0))
  return new Blob([bytes], { type: /^data:([^;]*)/i.exec(head)?.[1] })
}
