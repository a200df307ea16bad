/** Device clock minus server clock, in milliseconds. */
let localServerTimeDifference = 0

/** The server's clock as this device knows it. Every timestamp that is shared comes from here. */
export const ServerTime = {
  storeLocalServerTimeDifference(ms: number): void {
    localServerTimeDifference = ms
  },

  calculateServerTime(): Date {
    return new Date(Date.now() - localServerTimeDifference)
  },

  timestamp(): string {
    return ServerTime.calculateServerTime().toISOString()
  },
}
