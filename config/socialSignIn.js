const GOOGLE_DOMAIN = '.apps.googleusercontent.com'

/** The addresses that bring users back from the sign-in of another service. */
function socialSignInSchemes({ MICROSOFT_CLIENT_ID }) {
  return MICROSOFT_CLIENT_ID ? ['com.brisko.app.auth'] : []
}

/** What the generated projects need for the services that this build has ids for. */
function socialSignInPlugins({ GOOGLE_CLIENT_ID_IOS, FACEBOOK_APP_ID, FACEBOOK_CLIENT_TOKEN }) {
  const plugins = ['expo-apple-authentication']
  if (GOOGLE_CLIENT_ID_IOS) {
    const iosUrlScheme = `com.googleusercontent.apps.${GOOGLE_CLIENT_ID_IOS.replace(GOOGLE_DOMAIN, '')}`
    plugins.push(['@react-native-google-signin/google-signin', { iosUrlScheme }])
  }
  if (FACEBOOK_APP_ID && FACEBOOK_CLIENT_TOKEN) {
    plugins.push([
      'react-native-fbsdk-next',
      {
        appID: FACEBOOK_APP_ID,
        clientToken: FACEBOOK_CLIENT_TOKEN,
        displayName: 'Tovra',
        // Facebook hears nothing of users who don't sign in with it.
        isAutoInitEnabled: false,
        autoLogAppEventsEnabled: false,
        advertiserIDCollectionEnabled: false,
        iosUserTrackingPermission: false,
      },
    ])
  }
  return plugins
}

module.exports = { socialSignInPlugins, socialSignInSchemes }
