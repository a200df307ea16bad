import type { Links } from './types'

export type * from './types'

// Read at once: the address follows the shown screen from the start.
const opened = location.pathname === '/' ? null : location.href

export const links: Links = {
  getLaunchUrl: async () => opened,
  // Whoever types an address into a browser starts the app anew.
  listen: () => () => {},
}
