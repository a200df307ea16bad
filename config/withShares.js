const { default: withSharing } = require('expo-sharing/app.plugin')
const { withMainActivity } = require('expo/config-plugins')
const { replaceOnce } = require('./replaceOnce')

const CLASS = 'class MainActivity : ReactActivity() {\n'
const START = '    super.onCreate(null)\n'

// The package takes whatever is "text/plain" for a text, and then finds none in a file.
const MARK_FILES = `  override fun onNewIntent(intent: android.content.Intent) {
    markTextFile(intent)
    super.onNewIntent(intent)
  }

  private fun markTextFile(intent: android.content.Intent) {
    val isFile = intent.hasExtra(android.content.Intent.EXTRA_STREAM)
    if (isFile && intent.type == "text/plain") intent.type = "text/*"
  }

`

/** What other apps share into this one, on Android. */
module.exports = (config, shares) => {
  const { scheme } = config
  // The package writes the app's scheme into a text and knows only one.
  const shared = withSharing({ ...config, scheme: [scheme].flat()[0] }, shares)
  return withMainActivity({ ...shared, scheme }, (file) =>
    replaceOnce(
      replaceOnce(file, CLASS, CLASS + MARK_FILES),
      START,
      `    markTextFile(intent)\n${START}`,
    ),
  )
}
