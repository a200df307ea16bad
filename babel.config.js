// Phones run animations in a second engine, which gets their code as texts. A browser has no use for those.
const WITHOUT_TEXTS = ['react-native-worklets/plugin', { omitNativeOnlyData: true }]

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web')
  return {
    presets: [['babel-preset-expo', { 'react-compiler': false, web: { worklets: false } }]],
    plugins: isWeb ? [WITHOUT_TEXTS] : [],
  }
}
