export interface NetworkState {
  isConnected: boolean
}

/** Tells the state soon after the call, and then each change, until the result is called. */
export interface Network {
  addListener(handler: (state: NetworkState) => void): () => void
}
