const { readSettings } = require('./readSettings')

/**
 * Each native build reads the settings anew, and without any it takes those of the debug build. A
 * release of these would start, and find no service.
 */
function refuseDebugRelease(variables, commandLine) {
  // "expo export" makes the browser's app, which is told its service by the page's server.
  const isRelease = variables.NODE_ENV === 'production' && !commandLine.includes('export')
  if (isRelease && readSettings(variables).ENV === 'debug') {
    throw new Error('A release needs settings of its own: see config/sample.env')
  }
}

module.exports = { refuseDebugRelease }
