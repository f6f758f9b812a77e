// Adds to app.json what it can't say.
const { readdirSync } = require('node:fs');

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

module.exports = ({ config }) => {
  // Expo has one `baseUrl` for all platforms, so only the browser's builds name one.
  const baseUrl = process.env.WEB_BASE;
  return { ...config, locales: baseUrl ? undefined : localesOfPhones(), experiments: { ...config.experiments, baseUrl } };
};
