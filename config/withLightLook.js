const { withMainApplication } = require('expo/config-plugins')
const { replaceOnce } = require('./replaceOnce')

const START = '    loadReactNative(this)\n'
const DELEGATE = 'androidx.appcompat.app.AppCompatDelegate'

/** On a dark phone, Android would write light texts and icons onto the app's light ground. */
module.exports = (config) =>
  withMainApplication(config, (file) =>
    replaceOnce(
      file,
      START,
      `    ${DELEGATE}.setDefaultNightMode(${DELEGATE}.MODE_NIGHT_NO)\n${START}`,
    ),
  )
