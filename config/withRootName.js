const { withAppDelegate, withMainActivity } = require('expo/config-plugins')

const ROOT_NAME = 'tovra'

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
    (file) => replaceOnce(file, 'withModuleName: "main"', `withModuleName: "${ROOT_NAME}"`),
  )

function replaceOnce(file, from, to) {
  if (!file.modResults.contents.includes(from)) throw new Error(`The template lacks ${from}`)
  file.modResults.contents = file.modResults.contents.replace(from, to)
  return file
}
