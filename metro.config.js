const { resolve } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')
const { refuseDebugRelease } = require('./config/refuseDebugRelease')

refuseDebugRelease(process.env, process.argv)

const config = getDefaultConfig(__dirname)

// The widget gallery is bundled like the app, only from another entry.
const { APP_ENTRY } = process.env
if (APP_ENTRY) {
  const isEntry = ({ originModulePath }, name) =>
    name === './entry' && originModulePath === resolve(__dirname, 'src/index.ts')
  config.resolver.resolveRequest = (context, name, platform) =>
    context.resolveRequest(context, isEntry(context, name) ? resolve(APP_ENTRY) : name, platform)
}

// Modules run when they are first used, so that the app's start doesn't wait for all of them.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } })

config.transformer.asyncRequireModulePath = resolve(__dirname, 'config/importModule.js')

module.exports = config
