import type { Breadcrumb, CrashReporter } from './types'

const KEPT = 100

/** Reports nothing and keeps the newest breadcrumbs for whoever looks for a fault on this device. */
export function createLocalReporter(): CrashReporter {
  const ring: Breadcrumb[] = []
  let oldest = 0
  return {
    init() {},
    addBreadcrumb(breadcrumb) {
      ring[oldest] = breadcrumb
      oldest = (oldest + 1) % KEPT
    },
    setUserId() {},
    wrapRoot: (root) => root,
    get breadcrumbs() {
      return ring.length < KEPT ? [...ring] : [...ring.slice(oldest), ...ring.slice(0, oldest)]
    },
  }
}
