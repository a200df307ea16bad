const { withEntitlementsPlist } = require('expo/config-plugins')

/** Expo asks for Sign in with Apple wherever its package is installed; a free account can't sign that. */
module.exports = (config) =>
  withEntitlementsPlist(config, (file) => {
    delete file.modResults['com.apple.developer.applesignin']
    return file
  })
