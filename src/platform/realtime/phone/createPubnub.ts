const { fetch } = globalThis

/**
 * A phone's `fetch` fails with the system's own words, as "Software caused connection abort" for a socket
 * that was closed in the background. PubNub takes "abort" and "cancel" for a request that it gave up
 * itself, and then never asks again. It has no setting for another `fetch` than the global one.
 */
globalThis.fetch = async (input, options) => {
  try {
    return await fetch(input, options)
  } catch (error) {
    if (options?.signal?.aborted) throw error
    throw new TypeError('Network request failed', { cause: error })
  }
}

export { createPubnub } from '../createPubnub'
