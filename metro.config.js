const { resolve } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')
const { readSettings } = require('./config/readSettings')
const { refuseDebugRelease } = require('./config/refuseDebugRelease')

refuseDebugRelease(process.env, process.argv)

const config = getDefaultConfig(__dirname)

// A browser's code has the settings in it. Kept from a build with other ones, it would speak to their service.
config.cacheVersion = JSON.stringify(readSettings(process.env))

// The widget gallery is bundled like the app, only from another entry.
const { APP_ENTRY } = process.env
const isEntry = ({ originModulePath }, name) =>
  name === './entry' && originModulePath === resolve(__dirname, 'src/index.ts')

// The gestures' older way to follow fingers in a browser, which nothing asks for.
const isUnused = (name) => name.includes('/web_hammer/')

config.resolver.resolveRequest = (context, name, platform) => {
  if (isUnused(name)) return { type: 'empty' }
  const wanted = APP_ENTRY && isEntry(context, name) ? resolve(APP_ENTRY) : name
  return context.resolveRequest(context, wanted, platform)
}

// Modules run when they are first used, so that the app's start doesn't wait for all of them.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } })

config.transformer.asyncRequireModulePath = resolve(__dirname, 'config/importModule.js')

module.exports = config
