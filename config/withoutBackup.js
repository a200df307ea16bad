const { withAppDelegate } = require('expo/config-plugins')
const { replaceOnce } = require('./replaceOnce')

const START = '    let delegate = ReactNativeDelegate()\n'

// The folder of the databases (src/basics/disk/fileStorage.ts).
const EXCLUDE = `    var databases = URL.documentsDirectory.appending(path: "db", directoryHint: .isDirectory)
    try? FileManager.default.createDirectory(at: databases, withIntermediateDirectories: true)
    var backup = URLResourceValues()
    backup.isExcludedFromBackup = true
    try? databases.setResourceValues(backup)
`

/** A restored copy would carry the client id of a phone that is still in use. */
module.exports = (config) =>
  withAppDelegate({ ...config, android: { ...config.android, allowBackup: false } }, (file) =>
    replaceOnce(file, START, EXCLUDE + START),
  )
