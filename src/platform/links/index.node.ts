import type { Links } from './types'

export type * from './types'

const listeners = new Set<(url: string) => boolean>()

/** A test's device: what it was started with, and how an address reaches the running app. */
export const device = {
  launchUrl: null as string | null,
  open(url: string) {
    for (const listener of listeners) listener(url)
  },
}

export const links: Links = {
  getLaunchUrl: async () => device.launchUrl,
  listen(onUrl) {
    listeners.add(onUrl)
    return () => listeners.delete(onUrl)
  },
  offerLaunchUrl: () => () => {},
}
