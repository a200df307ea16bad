const { readSettings } = require('./config/readSettings')
const { socialSignInPlugins, socialSignInSchemes } = require('./config/socialSignIn')

const settings = readSettings(process.env)

// iOS calls a font what its file says; Android and the code that draws icons call it "fontello".
const iconFont = './assets/fonts/bk-icon.ttf'
const fonts = {
  android: {
    fonts: [{ fontFamily: 'fontello', fontDefinitions: [{ path: iconFont, weight: 400 }] }],
  },
  ios: { fonts: [iconFont] },
}

// Texts, links, pictures and any other files, one or several.
const shares = {
  ios: { enabled: false },
  android: {
    enabled: true,
    singleShareMimeTypes: ['text/plain', '*/*'],
    multipleShareMimeTypes: ['*/*'],
  },
}

module.exports = {
  name: 'Tovra',
  slug: 'tovra',
  version: '1.0.0',
  scheme: ['tovra', ...socialSignInSchemes(settings)],
  // Phones lock themselves to portrait at start, tablets rotate: a fixed value here would bind both.
  orientation: 'default',
  platforms: ['android', 'ios', 'web'],
  android: {
    package: 'app.tovra.client',
    versionCode: 1,
    // A restored copy would carry the client id of a phone that is still in use.
    allowBackup: false,
    permissions: [
      ...['INTERNET', 'ACCESS_NETWORK_STATE', 'POST_NOTIFICATIONS', 'VIBRATE'],
      // For pictures and films that other apps share into this one.
      ...['READ_MEDIA_IMAGES', 'READ_MEDIA_VIDEO'],
    ],
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      // Facebook's package asks for it.
      'com.google.android.gms.permission.AD_ID',
    ],
  },
  ios: {
    bundleIdentifier: 'app.tovra.client',
    buildNumber: '1',
    supportsTablet: true,
    // The system refuses a keychain group that the app doesn't name here.
    ...(settings.KEYCHAIN_GROUP && {
      entitlements: { 'keychain-access-groups': [settings.KEYCHAIN_GROUP] },
    }),
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    './config/withRootName',
    ['expo-font', fonts],
    'expo-localization',
    'expo-screen-orientation',
    ['expo-secure-store', { faceIDPermission: false }],
    'react-native-notify-kit',
    ['./config/withShares', shares],
    ...socialSignInPlugins(settings),
  ],
  extra: { settings },
}
