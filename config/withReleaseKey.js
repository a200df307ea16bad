const { withAppBuildGradle } = require('expo/config-plugins')
const { replaceOnce } = require('./replaceOnce')

const CONFIGS = '    signingConfigs {\n'
const RELEASE = `            // Caution! In production, you need to generate your own keystore file.
            // see https://reactnative.dev/docs/signed-apk-android.
            signingConfig signingConfigs.debug
`

// The values stand in the gradle.properties of who publishes the app, outside the project.
const KEY = `        release {
            if (project.hasProperty('TOVRA_KEYSTORE')) {
                storeFile file(project.property('TOVRA_KEYSTORE'))
                storePassword project.property('TOVRA_KEYSTORE_PASSWORD')
                keyAlias project.property('TOVRA_KEY')
                keyPassword project.property('TOVRA_KEY_PASSWORD')
            }
        }
`

/** Signs releases with the key of who publishes the app; where there is none, with the debug key. */
module.exports = (config) =>
  withAppBuildGradle(config, (file) =>
    replaceOnce(
      replaceOnce(file, CONFIGS, CONFIGS + KEY),
      RELEASE,
      `            signingConfig project.hasProperty('TOVRA_KEYSTORE') ? signingConfigs.release : signingConfigs.debug
`,
    ),
  )
