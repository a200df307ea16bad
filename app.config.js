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

// For Android's own list of the app's languages. iOS finds them in the texts of `withPickers`.
const languages = ['en', 'cy', 'fr', 'ja', 'ko', 'zh-CN', 'pt-BR', 'it']

const splash = { image: './assets/logo.png', imageWidth: 163, backgroundColor: '#ffffff' }
const notificationIcon = {
  name: 'ic_stat_notification',
  path: './assets/app/notification.png',
  type: 'small',
}

const ANDROID_PACKAGE = 'app.tovra.client'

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
    package: ANDROID_PACKAGE,
    versionCode: 1,
    permissions: ['INTERNET', 'ACCESS_NETWORK_STATE', 'POST_NOTIFICATIONS', 'VIBRATE'],
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      // The notification package asks for these, for reminders that this app leaves to the service and
      // for work that it never does in the background.
      'android.permission.SCHEDULE_EXACT_ALARM',
      'android.permission.RECEIVE_BOOT_COMPLETED',
      'android.permission.FOREGROUND_SERVICE',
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
    './config/withLightLook',
    './config/withPings',
    './config/withoutBackup',
    './config/withReleaseKey',
    './config/withPush',
    './config/withPickers',
    './config/withCropView',
    ['expo-build-properties', nativeProjects],
    ['expo-splash-screen', splash],
    ['expo-font', fonts],
    ['expo-localization', { supportedLocales: { android: languages } }],
    'expo-screen-orientation',
    ['expo-secure-store', { faceIDPermission: false }],
    ['react-native-notify-kit', { android: { icons: [notificationIcon] } }],
    ['./config/withShares', shares],
    ...socialSignInPlugins(settings),
  ],
  // Browsers get nothing of what stands under `android`.
  extra: { settings, androidPackage: ANDROID_PACKAGE },
}
