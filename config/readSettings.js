const debug = require('./debug.json')

const ENVIRONMENTS = ['debug', 'dev', 'integration', 'beta', 'preview', 'release']

// Without these an app could not work, or would give chats other ids than everyone else's app does.
const isNeeded = (name) =>
  name.startsWith('SERVICE_HOST_') || ['PUBNUB_KEY', 'DISCUSSION_ID'].includes(name)

/** DEBUG_SERVICE says where a phone finds the local service, as 192.168.1.20:4400. */
const localSettings = ({ DEBUG_SERVICE = 'localhost:4400' }) =>
  JSON.parse(JSON.stringify(debug).replaceAll('localhost:4400', DEBUG_SERVICE))

/**
 * The settings of the environment that APP_ENV names. The debug build talks to the local service;
 * every other one takes its values from environment variables of the same names (see sample.env).
 */
function readSettings(variables) {
  const env = variables.APP_ENV || 'debug'
  if (!ENVIRONMENTS.includes(env)) {
    throw new Error(`APP_ENV is "${env}"; it must be one of ${ENVIRONMENTS.join(', ')}`)
  }
  const defaults = env === 'debug' ? localSettings(variables) : { AGENT: debug.AGENT }
  const settings = Object.keys(debug).map((name) => [name, variables[name] || defaults[name] || ''])
  const missing = settings.filter(([name, value]) => isNeeded(name) && !value)
  if (missing.length > 0) {
    throw new Error(
      `A ${env} build needs the variables ${missing.map(([name]) => name).join(', ')}`,
    )
  }
  return { ...Object.fromEntries(settings), ENV: env }
}

module.exports = { readSettings }
