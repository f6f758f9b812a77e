// Libraries that the start needs import much that this app never uses, and tree shaking can't tell. Here such imports get less, or nothing.

const nothing = () => ({ type: 'empty' });
const navigation = (resolve) => resolve(require.resolve('./navigation.js'));

const each = (importer, modules, resolution) => modules.map((module) => [importer, module, resolution]);

/** Who imports, what, and how that is resolved instead. A row for each import, so that one which no longer exists is noticed. */
const replacements = [
  // Not for its weight: see there.
  [/react-native-screens\/lib\/module\/index\.js$/, /\/components\/Screen$/, (resolve) => resolve(require.resolve('./screen.js'))],
  // It takes the whole of react-native-web for one name.
  [/@react-navigation\/stack\/.*\/InteractionManager\.js$/, /^react-native/, (resolve) => resolve(require.resolve('./interactions.js'))],
  [/@react-navigation\/stack\//, /^color$/, (resolve) => resolve(require.resolve('./color.js'))],
  // `Animated.FlatList` and `Animated.SectionList` would bring all virtualized lists, and `Animated.Image` the library's own pictures.
  // So the browser has none of them.
  ...each(/react-native-web\/.*\/Animated\/Animated\.js$/, [/AnimatedFlatList$/, /AnimatedSectionList$/, /AnimatedImage$/], nothing),
  // Routes draw their own header and we our own tab bar. The navigators' own would bring images and a search field.
  ...each(
    /@react-navigation\/elements\/lib\/module\/index\.js$/,
    [/\/Badge\.js$/, /\/Button\.js$/, /\/Header\.js$/, /\/HeaderBackButton\.js$/, /\/HeaderButton\.js$/, /\/PlatformPressable\.js$/],
    nothing,
  ),
  [/@react-navigation\/stack\/.*\/StackView\.js$/, /HeaderContainer\.js$/, navigation],
  [/@react-navigation\/bottom-tabs\/.*\/BottomTabView\.js$/, /BottomTabBar\.js$/, navigation],
  // The browser's address is followed by `src/app/startState.ts`.
  ...each(/@react-navigation\/native\/.*\/NavigationContainer\.js$/, [/useLinking$/, /useThenable\.js$/], navigation),
  [/@react-navigation\/native\/lib\/module\/index\.js$/, /useLinkBuilder\.js$/, navigation],
  ...each(/@react-navigation\/core\/lib\/module\/index\.js$/, [/getPathFromState\.js$/, /getStateFromPath\.js$/], nothing),
  // Browsers don't report the keyboard.
  [/@react-navigation\/stack\/.*\/useKeyboardManager\.js$/, /\/TextInput$/, nothing],
  [/expo-modules-core\/src\/polyfill\//, /\/uuid\/index\.web$/, (resolve) => resolve(require.resolve('./uuid.js'))],
  // The browser's navigators use only the plain screen and its container.
  ...each(
    /react-native-screens\/lib\/module\/index\.js$/,
    [/\/ScreenStackItem$/, /\/ScreenStackHeaderConfig$/, /\/flags$/, /\/tabs$/],
    nothing,
  ),
  // The app uses only the detector and what it detects, in the library's newer form.
  ...each(
    /react-native-gesture-handler\/lib\/module\/index\.js$/,
    [
      /\/gestureHandlerRootHOC$/,
      /\/createNativeWrapper$/,
      /\/\w+GestureHandler$/,
      /\/GestureButtons$/,
      /\/touchables$/,
      /\/GestureComponents$/,
    ],
    nothing,
  ),
  ...each(
    /react-native-gesture-handler\/lib\/module\/index\.js$/,
    [/components\/Text$/, /\/Swipeable$/, /components\/Pressable$/, /\/DrawerLayout$/],
    nothing,
  ),
  [/react-native-gesture-handler\/.*\/(Gestures|RNGestureHandlerModule\.web)\.js$/, /\/web_hammer\//, nothing],
  // The app uses none of the ready-made animations for what appears and disappears.
  [/react-native-reanimated\/.*\/layoutReanimation\/index\.js$/, /\/defaultAnimations\//, nothing],
  [/react-native-reanimated\/.*\/layoutReanimation\/web\/config\.js$/, /\/animation\//, nothing],
  ...each(/react-native-reanimated\/lib\/module\/index\.js$/, [/\/PerformanceMonitor\.js$/, /\/screenTransition\//], nothing),
  ...each(/react-native-reanimated\/lib\/module\/Animated\.js$/, [/\/FlatList\.js$/, /\/Image\.js$/], nothing),
  // `socketClient.ts` connects by WebSocket alone.
  ...each(/engine\.io-client\/build\/esm\//, [/\/polling-xhr(\.node)?\.js$/, /\/polling-fetch\.js$/, /\/webtransport\.js$/], nothing),
];

const used = new Set();

/** Resolves an import that is replaced; of others it gives nothing. */
function replaceImport(context, name, platform) {
  const importer = context.originModulePath.replaceAll('\\', '/');
  const replacement = replacements.find(([from, what]) => what.test(name) && from.test(importer));
  used.add(replacement);
  return replacement?.[2]((other) => context.resolveRequest(context, other, platform));
}

/** The replacements that no import has asked for since the export began. */
const unusedReplacements = () =>
  replacements.filter((replacement) => !used.has(replacement)).map(([from, what]) => `${what} imported by ${from}`);

module.exports = { replaceImport, unusedReplacements };
