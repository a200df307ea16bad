import PubNub from 'pubnub'
import { readBuildSettings } from '../buildSettings'
import type { CreateRealtimeClient } from './types'

const LOCAL = /^(localhost|127\.0\.0\.1)(:\d+)?$/

/** Reconnects for ever, in seconds: the package's own policy gives up after a few minutes. */
const retryConfiguration = PubNub.ExponentialRetryPolicy({
  minimumDelay: 2,
  maximumDelay: 30,
  maximumRetry: Number.POSITIVE_INFINITY,
})

/** The real-time service at the address of the build; one on this machine speaks plain HTTP. */
export const createPubnub: CreateRealtimeClient = ({ ssl, ...settings }) => {
  const origin = readBuildSettings().PUBNUB_ORIGIN
  return new PubNub({
    ...settings,
    ssl: ssl && !LOCAL.test(origin),
    retryConfiguration,
    // The package's newer engine sends heartbeats whatever their interval, and outlives `stop`.
    enableEventEngine: false,
    ...(origin ? { origin } : {}),
  })
}
