const { withAppDelegate, withMainActivity } = require('expo/config-plugins')
const { replaceOnce } = require('./replaceOnce')

const ROOT_NAME = 'tovra'
const WINDOW = 'var window: UIWindow?\n'

/** The generated projects start the component "main"; ours is registered under its own name. */
module.exports = (config) =>
  withAppDelegate(
    withMainActivity(config, (file) =>
      replaceOnce(
        file,
        'getMainComponentName(): String = "main"',
        `getMainComponentName(): String = "${ROOT_NAME}"`,
      ),
    ),
    (file) =>
      replaceOnce(
        file,
        WINDOW,
        `${WINDOW}  var reactNativeFactoryModuleName: String { "${ROOT_NAME}" }\n`,
      ),
  )
