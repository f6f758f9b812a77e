// Adds to app.json what it can't say.
const { readdirSync } = require('node:fs');
const { withMainActivity } = require('expo/config-plugins');

/** Why iOS asks for each permission: the text's key by the setting's name. app.json has the English ones. */
const reasons = {
  NSBluetoothAlwaysUsageDescription: 'bluetooth_permission_content',
  NSCameraUsageDescription: 'camera_permission_content',
  NSLocalNetworkUsageDescription: 'local_network_usage',
  NSMicrophoneUsageDescription: 'microphone_permission_content',
  NSPhotoLibraryAddUsageDescription: 'photos_save_usage',
  NSPhotoLibraryUsageDescription: 'photos_usage',
};

const appleNames = { zh: 'zh-Hans', 'zh-TW': 'zh-Hant' };

const localesOfPhones = () =>
  Object.fromEntries(
    readdirSync(`${__dirname}/src/locales`)
      .filter((file) => file.endsWith('.json') && file !== 'en.json')
      .map((file) => {
        const texts = require(`./src/locales/${file}`);
        const language = file.slice(0, -'.json'.length);
        const ios = Object.fromEntries(Object.entries(reasons).map(([setting, key]) => [setting, texts[key]]));
        return [appleNames[language] ?? language, { ios }];
      }),
  );

/**
 * Android starts an app that it has ended with the intent that first launched it, and the home would be switched as that link says.
 * A new link that is the reason for this start comes after that, too early for React Native, which asks for the activity's intent later.
 */
const followLinksOnce = (config) =>
  withMainActivity(config, (config) => {
    const start = '    super.onCreate(null)\n';
    const { contents } = config.modResults;
    if (!contents.includes(start)) throw new Error('MainActivity has no place where an old link could be removed.');
    const isOld = 'savedInstanceState != null || (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0';
    const takeNewLink = `
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;
    config.modResults.contents = contents.replace(`${start}  }\n`, `    if (${isOld}) intent.data = null\n${start}  }\n${takeNewLink}`);
    return config;
  });

module.exports = ({ config }) => {
  // Expo has one `baseUrl` for all platforms, so only the browser's builds name one.
  const baseUrl = process.env.WEB_BASE;
  const whole = { ...config, locales: baseUrl ? undefined : localesOfPhones(), experiments: { ...config.experiments, baseUrl } };
  return baseUrl ? whole : followLinksOnce(whole);
};
