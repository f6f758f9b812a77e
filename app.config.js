// Adds to app.json what it can't say.
const { readdirSync } = require('node:fs');
const {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withAndroidStyles,
  withAppDelegate,
  withMainActivity,
  withMainApplication,
} = require('expo/config-plugins');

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

function localesOfPhones({ name }) {
  const translated = readdirSync(`${__dirname}/src/locales`)
    .filter((file) => file.endsWith('.json') && file !== 'en.json')
    .map((file) => {
      const texts = require(`./src/locales/${file}`);
      const language = file.slice(0, -'.json'.length);
      const ios = Object.fromEntries(Object.entries(reasons).map(([setting, key]) => [setting, texts[key]]));
      return [appleNames[language] ?? language, { ios }];
    });
  // An iPhone knows only languages with an entry. Without this one it would ask an English user in the second language of their phone.
  return { en: { ios: { CFBundleDisplayName: name } }, ...Object.fromEntries(translated) };
}

/** Adds Kotlin or Swift before the line with `anchor`, in place of what an earlier run has added. Fails if there is no such line. */
const addCode = (tag, anchor, newSrc) => (config) => {
  const { contents: src } = config.modResults;
  config.modResults.contents = CodeGenerator.mergeContents({ src, newSrc, tag, anchor, offset: 0, comment: '//' }).contents;
  return config;
};

/**
 * Android starts an app that it has ended with the intent that first launched it, and the home would be switched as that link says.
 * A new link that is the reason for this start comes after that, too early for React Native, which asks for the activity's intent later.
 */
function followLinksOnce(config) {
  const isOld = 'savedInstanceState != null || (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0';
  const takeNewLink = `
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;
  const forgetsOld = withMainActivity(config, addCode('old-link', 'super.onCreate\\(null\\)', `    if (${isOld}) intent.data = null`));
  return withMainActivity(forgetsOld, addCode('new-link', 'override fun onCreate\\(', takeNewLink));
}

/**
 * At each change of the phone that the manifest doesn't name, Android makes the window anew: the app is back at its beginning, and an open
 * form is lost. Neither another size of texts nor a keyboard with arrow keys needs that.
 */
const keepWindow = (config) =>
  withAndroidManifest(config, (config) => {
    const { activity } = config.modResults.manifest.application[0];
    const { $ } = activity.find((each) => each.$['android:name'] === '.MainActivity');
    $['android:configChanges'] = [...new Set([...$['android:configChanges'].split('|'), 'fontScale', 'navigation'])].join('|');
    return config;
  });

/**
 * Since Android 15 a text's lines break where its letters reach to, and React Native measures them by the room that the font gives them. A
 * last word that reaches a little further would stand on a line that nobody sees.
 */
const breakAsMeasured = (config) =>
  withAndroidStyles(config, (config) => {
    const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;
    const item = { name: 'android:useBoundsForWidth', value: 'false', targetApi: '35' };
    config.modResults = assignStylesValue(config.modResults, { add: true, parent: getAppThemeGroup(), ...item });
    return config;
  });

/**
 * Expo lets the start picture fade by itself. On Android 12 and 13 it would then stay above the app for good if the user had left before the
 * first screen. The system's own end of it has no such fault.
 */
const endStartPicture = (config) =>
  withMainActivity(
    config,
    addCode(
      'start-picture',
      'super.onCreate\\(null\\)',
      '    if (Build.VERSION.SDK_INT in 31..33) splashScreen.clearOnExitAnimationListener()',
    ),
  );

/**
 * What Android's requests go over, where React Native leaves three things to chance. It tries a server's IPv6 address first and for any
 * time, though in some homes that leads nowhere. After a gap in the network it goes on using a connection that has died. And it keeps every
 * answer in a file, passwords among them.
 */
function mendConnections(config) {
  const createClient = `
private fun createClient(): okhttp3.OkHttpClient {
  val pool = okhttp3.ConnectionPool()
  val oldAddressesFirst = object : okhttp3.Dns {
    override fun lookup(hostname: String) = okhttp3.Dns.SYSTEM.lookup(hostname).sortedBy { it is java.net.Inet6Address }
  }
  // A request that has failed after so long was given up by the app. The next one shall not wait on the same connection.
  val patience = java.util.concurrent.TimeUnit.SECONDS.toNanos(4)
  val listeners = object : okhttp3.EventListener.Factory {
    override fun create(call: okhttp3.Call) = object : okhttp3.EventListener() {
      private val began = System.nanoTime()
      override fun callFailed(call: okhttp3.Call, ioe: java.io.IOException) {
        if (System.nanoTime() - began > patience) pool.evictAll()
      }
    }
  }
  return com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder()
    .connectTimeout(5, java.util.concurrent.TimeUnit.SECONDS)
    .connectionPool(pool)
    .dns(oldAddressesFirst)
    .eventListenerFactory(listeners)
    .build()
}
`;
  const use = '    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory { createClient() }';
  const creates = withMainApplication(config, addCode('create-client', '^class MainApplication', createClient));
  return withMainApplication(creates, addCode('use-client', 'loadReactNative\\(this\\)', use));
}

/** React Native doesn't know Android's "Bold text", so the app hears of it with its first props: see `src/platform/textSize.ts`. */
const tellBoldText = (config) =>
  withMainActivity(config, (config) => {
    const { contents } = config.modResults;
    if (contents.includes('fontWeightAdjustment')) return config;
    const [start, end, ...others] = contents.split('){})');
    if (end === undefined || others.length > 0) throw new Error('MainActivity has no place where the app could be told of bold texts.');
    const options = `){
            override fun getLaunchOptions() = Bundle().apply {
              if (Build.VERSION.SDK_INT >= 31) putInt("fontWeightAdjustment", resources.configuration.fontWeightAdjustment)
            }
          })`;
    config.modResults.contents = start + options + end;
    return config;
  });

/** An iPhone, too, keeps every answer in a file: passwords, and with each request the login that it was sent with. */
const keepNoAnswers = (config) =>
  withAppDelegate(config, addCode('no-answers', 'let delegate = ReactNativeDelegate\\(\\)', '    URLCache.shared.diskCapacity = 0'));

module.exports = ({ config }) => {
  // Expo has one `baseUrl` for all platforms, so only the browser's builds name one.
  const baseUrl = process.env.WEB_BASE;
  const whole = { ...config, locales: baseUrl ? undefined : localesOfPhones(config), experiments: { ...config.experiments, baseUrl } };
  if (baseUrl) return whole;
  const changes = [followLinksOnce, keepWindow, endStartPicture, breakAsMeasured, mendConnections, tellBoldText, keepNoAnswers];
  return changes.reduce((config, change) => change(config), whole);
};
