import { newId } from '../random'
import type { Links } from './types'

export type * from './types'

/** What windows tell each other of an address: it is to be opened, or it has been taken. */
interface Notice {
  id: string
  url: string
  isTaken: boolean
}

/** The other window may be about to start, and hear nothing yet. */
const OFFER_INTERVAL = 1000

// Read at once: the address follows the shown screen from the start.
const opened = location.pathname === '/' ? null : location.href

function connect(onNotice: (notice: Notice) => void): BroadcastChannel {
  const channel = new BroadcastChannel('links')
  channel.onmessage = ({ data }: MessageEvent<Notice>) => onNotice(data)
  return channel
}

export const links: Links = {
  getLaunchUrl: async () => opened,

  // Whoever types an address into a browser starts the app anew, if only to hand the address on.
  listen(onUrl) {
    let lastId = ''
    const channel = connect(({ id, url, isTaken }) => {
      if (isTaken || (id !== lastId && !onUrl(url))) return
      lastId = id
      channel.postMessage({ id, url, isTaken: true } satisfies Notice)
    })
    return () => channel.close()
  },

  offerLaunchUrl(onTaken) {
    if (opened === null) return () => {}
    const offer = { id: newId(), url: opened, isTaken: false } satisfies Notice
    const channel = connect(({ id, isTaken }) => {
      if (!isTaken || id !== offer.id) return
      stop()
      onTaken()
    })
    const timer = setInterval(() => channel.postMessage(offer), OFFER_INTERVAL)
    const stop = () => {
      clearInterval(timer)
      channel.close()
    }
    channel.postMessage(offer)
    return stop
  },
}
