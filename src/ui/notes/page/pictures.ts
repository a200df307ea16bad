import { openPhoto } from '../../../platform/filePicker/web/openPhoto'
import type { WritingPlace } from './selection'
import { type PictureTarget, type Sent, sendPicture } from './sendPicture'

/** Phones turn the format of their cameras into one of these, as they are named. */
export const PICTURE_TYPES = 'image/png,image/jpeg,image/gif,image/webp'

export interface Pictures {
  add(files: readonly File[]): void
  /** Sends the pictures that came inside of pasted text. */
  sendPasted(): void
  /** The names of those that show already, but aren't part of the notes yet. */
  listSending(): string[]
  /** Waits for all that are on their way; false when one of them got lost. */
  settle(): Promise<boolean>
}

/** "sending" while any is on its way, then whether one of them got lost. */
export type PictureState = 'sending' | 'sent' | 'refused' | 'failed'

/** Pictures show at once, and get their lasting address when the service has them. */
export function createPictures(
  notes: HTMLElement,
  place: WritingPlace,
  target: PictureTarget,
  onState: (state: PictureState) => void,
): Pictures {
  const onTheWay = new Map<HTMLImageElement, Promise<boolean>>()
  const names = new Map<string | undefined, string>()
  let lastNumber = 0
  let outcome: PictureState = 'sent'

  /** Nobody waits for pictures that have been taken out again. */
  const findAwaited = () =>
    [...onTheWay].filter(([image]) => image.isConnected).map(([, sending]) => sending)

  function send(image: HTMLImageElement, file: Blob): void {
    const sending = sendShowable(file, target).then((answer) => {
      onTheWay.delete(image)
      // What the user has taken out meanwhile is no loss.
      const isLost = typeof answer === 'string' && image.isConnected
      finish(image, answer)
      if (isLost) outcome = answer
      if (findAwaited().length === 0) {
        onState(outcome)
        outcome = 'sent'
      }
      return !isLost
    })
    onTheWay.set(image, sending)
    names.set(image.dataset.sending, file instanceof File ? file.name : '')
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
        place.insert(`<img src="${shown}" data-sending="${number}">`)
        const image = notes.querySelector<HTMLImageElement>(`img[data-sending="${number}"]`)
        if (!image) continue
        const reveal = () => image.scrollIntoView({ block: 'nearest' })
        image.addEventListener('load', reveal, { once: true })
        send(image, file)
      }
    },
    sendPasted() {
      for (const image of notes.querySelectorAll<HTMLImageElement>('img[data-pasted]')) {
        image.removeAttribute('data-pasted')
        image.dataset.sending = nextNumber()
        send(image, readDataAddress(image.src))
      }
    },
    listSending: () =>
      [...notes.querySelectorAll<HTMLImageElement>('img[data-sending]')].map(
        ({ dataset }) => names.get(dataset.sending) ?? '',
      ),
    async settle() {
      let isComplete = true
      for (let awaited = findAwaited(); awaited.length > 0; awaited = findAwaited()) {
        const results = await Promise.all(awaited)
        isComplete &&= results.every(Boolean)
      }
      return isComplete
    },
  }
}

/** What this page can't show, nobody could see in the notes. */
async function sendShowable(file: Blob, target: PictureTarget): Promise<Sent> {
  const photo = await openPhoto(file)
  if (!photo) return 'refused'
  URL.revokeObjectURL(photo.src)
  return sendPicture(file, target)
}

function readDataAddress(address: string): Blob {
  const [, type, coding, data = ''] = /^data:([^;,]*)([^,]*),(.*)$/is.exec(address) ?? []
  const text = data.replace(/%([\da-f]{2})/gi, (_, code) =>
    String.fromCharCode(Number.parseInt(code, 16)),
  )
  const bytes = /;base64$/i.test(coding ?? '') ? readBase64(text) : text
  return new Blob([Uint8Array.from(bytes, (letter) => letter.charCodeAt(0))], { type })
}

/** What is no picture is left to the service to refuse. */
function readBase64(text: string): string {
  try {
    return atob(text)
  } catch {
    return ''
  }
}
