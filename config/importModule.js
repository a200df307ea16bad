// What `import()` becomes. In a browser, screens share code that the first one doesn't need: it comes
// with the first of them. The built page names its file (scripts/webApp.ts).
const importModule = require('expo/internal/async-require-module')

const findShared = () =>
  globalThis.document?.querySelector('meta[name="shared-code"]')?.getAttribute('content')

// The texts of a language, as "fr" or "pt_BR", need no other code, and the first screen waits for them.
const TEXTS = /\/[a-z]{2}(_[A-Z]{2})?-\w+\.js$/

function importWithShared(id, paths, name) {
  const shared = findShared()
  if (!shared || TEXTS.test(paths[id])) return importModule(id, paths, name)
  importModule.prefetch(id, paths)
  return globalThis.__loadBundleAsync(shared).then(() => importModule(id, paths, name))
}

module.exports = Object.assign(importWithShared, importModule)
