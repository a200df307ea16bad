const { default: withSharing } = require('expo-sharing/app.plugin')

/** The package writes the app's scheme into a text and knows only one. */
module.exports = (config, shares) => {
  const { scheme } = config
  return { ...withSharing({ ...config, scheme: [scheme].flat()[0] }, shares), scheme }
}
