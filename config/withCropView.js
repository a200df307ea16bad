const { AndroidConfig, withAndroidManifest, withAndroidStyles } = require('expo/config-plugins')

const THEME = { name: 'CropView', parent: 'Theme.AppCompat.Light.NoActionBar' }

/** Recent Androids draw apps under their bars, where nobody could press the buttons of the crop view. */
module.exports = (config) => withAndroidManifest(withAndroidStyles(config, addTheme), useTheme)

function addTheme(file) {
  file.modResults = AndroidConfig.Styles.assignStylesValue(file.modResults, {
    add: true,
    parent: THEME,
    name: 'android:fitsSystemWindows',
    value: 'true',
  })
  return file
}

function useTheme(file) {
  const application = AndroidConfig.Manifest.getMainApplicationOrThrow(file.modResults)
  const activity = {
    'android:name': 'com.yalantis.ucrop.UCropActivity',
    'android:theme': `@style/${THEME.name}`,
    'tools:replace': 'android:theme',
  }
  application.activity = [...(application.activity ?? []), { $: activity }]
  return file
}
