const { collectedData } = require('./config/collectedData')
const { readSettings } = require('./config/readSettings')
const { socialSignInPlugins, socialSignInSchemes } = require('./config/socialSignIn')
const { webLinks } = require('./config/webLinks')

const settings = readSettings(process.env)
const links = webLinks(process.env.LINK_HOST)

const fonts = require('./config/fonts')

// Texts, links, pictures and any other files, one or several.
const shares = {
  ios: { enabled: false },
  android: {
    enabled: true,
    singleShareMimeTypes: ['text/plain', '*/*'],
    multipleShareMimeTypes: ['*/*'],
  },
}

const nativeProjects = {
  ios: {
    // Xcode 27 demands it.
    enableSceneSupport: true,
    useFrameworks: 'static',
    forceStaticLinking: ['RNFBApp', 'RNFBMessaging'],
  },
}

const splash = { image: './assets/logo.png', imageWidth: 163, backgroundColor: '#ffffff' }
const notificationIcon = {
  name: 'ic_stat_notification',
  path: './assets/app/notification.png',
  type: 'small',
}

module.exports = {
  name: 'Tovra',
  slug: 'tovra',
  version: '1.0.0',
  scheme: ['tovra', ...socialSignInSchemes(settings)],
  // Phones lock themselves to portrait at start, tablets rotate: a fixed value here would bind both.
  orientation: 'default',
  platforms: ['android', 'ios', 'web'],
  icon: './assets/app/icon.png',
  android: {
    ...links.android,
    adaptiveIcon: {
      foregroundImage: './assets/app/icon-front.png',
      backgroundImage: './assets/app/icon-back.png',
      monochromeImage: './assets/app/icon-one-colour.png',
    },
    package: 'app.tovra.client',
    versionCode: 1,
    // A restored copy would carry the client id of a phone that is still in use.
    allowBackup: false,
    permissions: ['INTERNET', 'ACCESS_NETWORK_STATE', 'POST_NOTIFICATIONS', 'VIBRATE'],
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      // The notification package asks for it, for reminders that this app leaves to the service.
      'android.permission.SCHEDULE_EXACT_ALARM',
    ],
  },
  ios: {
    bundleIdentifier: 'app.tovra.client',
    buildNumber: '1',
    supportsTablet: true,
    ...links.ios,
    config: { usesNonExemptEncryption: false },
    privacyManifests: { NSPrivacyCollectedDataTypes: collectedData(settings) },
    // The system refuses a keychain group that the app doesn't name here.
    ...(settings.KEYCHAIN_GROUP && {
      entitlements: { 'keychain-access-groups': [settings.KEYCHAIN_GROUP] },
    }),
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    './config/withRootName',
    './config/withReleaseKey',
    './config/withPush',
    './config/withPickers',
    ['expo-build-properties', nativeProjects],
    ['expo-splash-screen', splash],
    ['expo-font', fonts],
    'expo-localization',
    'expo-screen-orientation',
    ['expo-secure-store', { faceIDPermission: false }],
    ['react-native-notify-kit', { android: { icons: [notificationIcon] } }],
    ['./config/withShares', shares],
    ...socialSignInPlugins(settings),
  ],
  extra: { settings },
}
