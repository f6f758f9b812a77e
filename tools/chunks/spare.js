// Libraries that the start needs import much that this app never uses, and tree shaking can't tell. Here those imports end elsewhere.

const nothing = () => ({ type: 'empty' });

/** Who imports, what, and how that is resolved instead. */
const detours = [
  // It takes the whole of react-native-web for one name.
  [/@react-navigation\/stack\/.*\/InteractionManager\.js$/, /^react-native/, (resolve) => resolve(require.resolve('./interactions.js'))],
  [/@react-navigation\/stack\//, /^color$/, (resolve) => resolve(require.resolve('./color.js'))],
  // `Animated.FlatList` and `Animated.SectionList` would bring all virtualized lists. So the browser has neither.
  [/react-native-web\/.*\/Animated\/Animated\.js$/, /Animated(Flat|Section)List$/, nothing],
  // Routes draw their own header and we our own tab bar. The navigators' own would bring images and a search field.
  [
    /@react-navigation\/elements\/lib\/module\/index\.js$/,
    /\/(Badge|Button|Header|HeaderBackButton|HeaderButton|PlatformPressable)\.js$/,
    nothing,
  ],
  [/@react-navigation\/stack\/.*\/Header\.js$/, /HeaderSegment\.js$/, nothing],
  [/@react-navigation\/bottom-tabs\/.*\/BottomTabBar\.js$/, /BottomTabItem\.js$/, nothing],
];

/** Gives the resolution of an import that makes a detour, else nothing. */
function spare(context, name, platform) {
  const importer = context.originModulePath.replaceAll('\\', '/');
  const detour = detours.find(([from, what]) => what.test(name) && from.test(importer));
  return detour?.[2]((other) => context.resolveRequest(context, other, platform));
}

module.exports = { spare };
