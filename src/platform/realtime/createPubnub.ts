import PubNub from 'pubnub'
import { readBuildSettings } from '../buildSettings'
import type { CreateRealtimeClient } from './types'

/** Reconnects for ever, in seconds: the package's own policy gives up after a few minutes. */
const retryConfiguration = PubNub.ExponentialRetryPolicy({
  minimumDelay: 2,
  maximumDelay: 30,
  maximumRetry: Number.POSITIVE_INFINITY,
})

/** The real-time service at the address of the build. The local one speaks plain HTTP, as its API. */
export const createPubnub: CreateRealtimeClient = ({ ssl, ...settings }) => {
  const { PUBNUB_ORIGIN: origin, SERVICE_HOST_API } = readBuildSettings()
  const isLocal = origin !== '' && SERVICE_HOST_API.startsWith('http://')
  return new PubNub({
    ...settings,
    ssl: ssl && !isLocal,
    retryConfiguration,
    // The package's newer engine sends heartbeats whatever their interval, and outlives `stop`.
    enableEventEngine: false,
    ...(origin ? { origin } : {}),
  })
}
