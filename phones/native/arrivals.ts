import type { PhoneSystem } from '../../scripts/phoneBundles'
import { tellApp } from './appEvents'
import type { Members } from './engine'
import { NativeModule } from './expoClasses'

/** What comes to the app from outside. It may be closed until then. */
export interface Arrival {
  /** An address of the app, which somebody follows elsewhere. */
  url?: string
  /** What a pressed notification is about, as "task://…". */
  pressed?: string
  /** A text that is handed over by another app. */
  shared?: string
}

/** The package for shares announces one by this address. */
const SHARE = 'tovra://expo-sharing'

const PRESS = 1

let first: Arrival = {}
let shared: string | undefined

const getUrl = ({ url, shared: text }: Arrival) => (text === undefined ? url : SHARE)

export const linkModule: Members = { getInitialURL: async () => getUrl(first) ?? null }

export const shareModule: Members = {
  getSharedPayloads: () =>
    shared === undefined ? [] : [{ value: shared, shareType: 'text', mimeType: 'text/plain' }],
  getResolvedSharedPayloadsAsync: async () => [],
  clearSharedPayloads() {
    shared = undefined
  },
}

const describePress = (link: string) => ({
  notification: { id: 'pressed', data: { link } },
  pressAction: { id: 'default' },
})

/** Android's notifications are all shown by the app itself. */
export const notificationModule: Members = {
  getInitialNotification: async () => (first.pressed ? describePress(first.pressed) : null),
}

const describeApplePush = (linkId: string) => ({
  push: JSON.stringify({ aps: { alert: 'News', payload: { linkId, notificationId: 'pressed' } } }),
})

/** The project's own module for iPhones (`modules/apple-pushes`). */
class ApplePushes extends NativeModule {
  async takeFirst(): Promise<string | null> {
    return first.pressed ? describeApplePush(first.pressed).push : null
  }
}

export const applePushes = new ApplePushes()

/** What has opened the app. */
export function beginWith(arrival: Arrival): void {
  first = arrival
  shared = arrival.shared
}

export function receive(system: PhoneSystem, arrival: Arrival): void {
  const { pressed } = arrival
  shared = arrival.shared
  const url = getUrl(arrival)
  if (url !== undefined) tellApp('url', { url })
  if (pressed === undefined) return
  if (system === 'ios') applePushes.emit('press', describeApplePush(pressed))
  else tellApp('app.notifee.notification-event', { type: PRESS, detail: describePress(pressed) })
}
