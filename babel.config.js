// Each worklet carries its source as text, for the phones' second thread. A browser has none, and starts 32 KB lighter without.
module.exports = (api) =>
  api.caller((caller) => caller?.platform === 'web')
    ? {
        presets: [['expo/internal/babel-preset', { worklets: false, reanimated: false }]],
        plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]],
      }
    : { presets: ['expo/internal/babel-preset'] };
