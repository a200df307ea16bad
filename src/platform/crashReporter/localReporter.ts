import { createRing } from './createRing'
import type { Breadcrumb, CrashReporter } from './types'

/** Reports nothing and keeps the newest breadcrumbs for whoever looks for a fault on this device. */
export function createLocalReporter(): CrashReporter {
  const ring = createRing<Breadcrumb>()
  return {
    init() {},
    addBreadcrumb: ring.add,
    setUserId() {},
    report() {},
    crash() {
      throw new Error('Test crash')
    },
    wrapRoot: (root) => root,
    get breadcrumbs() {
      return ring.list()
    },
  }
}
