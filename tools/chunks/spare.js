// Libraries that the start needs import much that this app never uses, and tree shaking can't tell. Here those imports end elsewhere.

const nothing = () => ({ type: 'empty' });

const each = (importer, modules, resolution) => modules.map((module) => [importer, module, resolution]);

/** Who imports, what, and how that is resolved instead. A row for each import, so that one which no longer exists is noticed. */
const detours = [
  // It takes the whole of react-native-web for one name.
  [/@react-navigation\/stack\/.*\/InteractionManager\.js$/, /^react-native/, (resolve) => resolve(require.resolve('./interactions.js'))],
  [/@react-navigation\/stack\//, /^color$/, (resolve) => resolve(require.resolve('./color.js'))],
  // `Animated.FlatList` and `Animated.SectionList` would bring all virtualized lists. So the browser has neither.
  ...each(/react-native-web\/.*\/Animated\/Animated\.js$/, [/AnimatedFlatList$/, /AnimatedSectionList$/], nothing),
  // Routes draw their own header and we our own tab bar. The navigators' own would bring images and a search field.
  ...each(
    /@react-navigation\/elements\/lib\/module\/index\.js$/,
    [/\/Badge\.js$/, /\/Button\.js$/, /\/Header\.js$/, /\/HeaderBackButton\.js$/, /\/HeaderButton\.js$/, /\/PlatformPressable\.js$/],
    nothing,
  ),
  [/@react-navigation\/stack\/.*\/Header\.js$/, /HeaderSegment\.js$/, nothing],
  [/@react-navigation\/bottom-tabs\/.*\/BottomTabBar\.js$/, /BottomTabItem\.js$/, nothing],
  // Of this one a browser's navigators take the plain screen and its container.
  ...each(
    /react-native-screens\/lib\/module\/index\.js$/,
    [/\/ScreenStackItem$/, /\/ScreenStackHeaderConfig$/, /\/flags$/, /\/tabs$/],
    nothing,
  ),
  // `socketClient.ts` asks for a WebSocket alone.
  ...each(/engine\.io-client\/build\/esm\//, [/\/polling-xhr(\.node)?\.js$/, /\/polling-fetch\.js$/, /\/webtransport\.js$/], nothing),
];

const used = new Set();

/** Gives the resolution of an import that makes a detour, else nothing. */
function spare(context, name, platform) {
  const importer = context.originModulePath.replaceAll('\\', '/');
  const detour = detours.find(([from, what]) => what.test(name) && from.test(importer));
  used.add(detour);
  return detour?.[2]((other) => context.resolveRequest(context, other, platform));
}

/** The detours that no import has made since the export began. */
const unusedDetours = () => detours.filter((detour) => !used.has(detour)).map(([from, what]) => `${what} imported by ${from}`);

module.exports = { spare, unusedDetours };
