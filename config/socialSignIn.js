const GOOGLE_DOMAIN = '.apps.googleusercontent.com'

/** The addresses that bring users back from the sign-in of another service. */
function socialSignInSchemes({ MICROSOFT_CLIENT_ID, FACEBOOK_APP_ID }) {
  return [
    ...(MICROSOFT_CLIENT_ID ? ['com.brisko.app.auth'] : []),
    ...(FACEBOOK_APP_ID ? [`fb${FACEBOOK_APP_ID}`] : []),
  ]
}

/** What the generated projects need for the services that this build has ids for. */
function socialSignInPlugins({ APPLE_SIGN_IN, GOOGLE_CLIENT_ID_IOS }) {
  const plugins = [APPLE_SIGN_IN ? 'expo-apple-authentication' : './config/withoutAppleSignIn']
  if (GOOGLE_CLIENT_ID_IOS) {
    const iosUrlScheme = `com.googleusercontent.apps.${GOOGLE_CLIENT_ID_IOS.replace(GOOGLE_DOMAIN, '')}`
    plugins.push(['@react-native-google-signin/google-signin', { iosUrlScheme }])
  }
  return plugins
}

module.exports = { socialSignInPlugins, socialSignInSchemes }
