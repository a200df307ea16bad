// What `import()` becomes. In a browser, screens share code that the first one doesn't need: it comes
// with the first of them. The built page names its file (scripts/webApp.ts).
const importModule = require('expo/internal/async-require-module')

const findShared = () =>
  globalThis.document?.querySelector('meta[name="shared-code"]')?.getAttribute('content')

function importWithShared(id, paths, name) {
  const shared = findShared()
  if (!shared) return importModule(id, paths, name)
  importModule.prefetch(id, paths)
  return globalThis.__loadBundleAsync(shared).then(() => importModule(id, paths, name))
}

module.exports = Object.assign(importWithShared, importModule)
