import type { Push } from './types'

export type * from './types'

const unavailable = () => Promise.reject(new Error('A browser gets no pushes from this service'))

/** Nothing is ever pushed here: what asks for a token hears so at once and goes on without. */
export const push: Push = {
  checkPermission: unavailable,
  requestPermission: unavailable,
  getToken: unavailable,
  getApnsToken: unavailable,
  createChannel() {},
  onTokenRefresh: () => () => {},
  onNotification() {},
  present() {},
  setBadge() {},
  removeDelivered() {},
  removeAllDelivered() {},
  getDelivered: async () => [],
  getLaunchNotification: async () => null,
}
