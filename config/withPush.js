const { existsSync } = require('node:fs')
const { join } = require('node:path')
const {
  AndroidConfig,
  withAndroidManifest,
  withAppDelegate,
  withPodfile,
} = require('expo/config-plugins')
const { replaceOnce } = require('./replaceOnce')

const ICON = 'ic_stat_notification'
const IMPORT = 'import React\n'
const START = '    let delegate = ReactNativeDelegate()\n'
const PREPARED = 'prepare_react_native_project!\n'

const findFile = (name) => (existsSync(join(__dirname, '..', name)) ? `./${name}` : undefined)

/**
 * Notifications. Pushes need the two files that Firebase gives for an app; without them a build still
 * shows what it makes itself.
 */
module.exports = (config) => {
  const android = findFile('google-services.json')
  const ios = findFile('GoogleService-Info.plist')
  const withFiles = {
    ...config,
    android: { ...config.android, ...(android && { googleServicesFile: android }) },
    ios: ios ? addPushes(config.ios, ios) : config.ios,
  }
  const withIcon = withAndroidManifest(withFiles, nameIcon)
  const withPods = withPodfile(withIcon, linkStatically)
  return ios ? withAppDelegate(withPods, startFirebase) : withPods
}

const addPushes = ({ infoPlist, entitlements, ...ios }, googleServicesFile) => ({
  ...ios,
  googleServicesFile,
  infoPlist: { ...infoPlist, UIBackgroundModes: ['remote-notification'] },
  // Signing for a store turns it into "production".
  entitlements: { ...entitlements, 'aps-environment': 'development' },
})

// For the notifications that the system shows by itself while the app isn't running.
function nameIcon(file) {
  AndroidConfig.Manifest.addMetaDataItemToMainApplication(
    AndroidConfig.Manifest.getMainApplicationOrThrow(file.modResults),
    'com.google.firebase.messaging.default_notification_icon',
    `@drawable/${ICON}`,
    'resource',
  )
  return file
}

// Swift packages, which Firebase prefers, can't be linked into a static app.
const linkStatically = (file) =>
  replaceOnce(file, PREPARED, `${PREPARED}$RNFirebaseDisableSPM = true\n`)

const startFirebase = (file) =>
  replaceOnce(
    replaceOnce(file, IMPORT, `${IMPORT}import FirebaseCore\n`),
    START,
    `    FirebaseApp.configure()\n${START}`,
  )
