const { TestEnvironment } = require('jest-environment-node')

/**
 * For tests of dates: gives them `setTimeZone`, since a test's own `process.env` is a copy that the
 * date functions don't follow. Chosen with `@jest-environment ./scripts/timeZoneEnvironment.js`.
 */
module.exports = class TimeZoneEnvironment extends TestEnvironment {
  constructor(...options) {
    super(...options)
    this.timeZone = process.env.TZ
    this.global.setTimeZone = applyTimeZone
  }

  async teardown() {
    applyTimeZone(this.timeZone)
    await super.teardown()
  }
}

function applyTimeZone(zone) {
  process.env.TZ = zone
}
