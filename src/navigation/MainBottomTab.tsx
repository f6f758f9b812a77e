import { createBottomTabNavigator, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useState } from 'react';
import { View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { Lottie } from '#/common/display/Lottie';
import { NarrowText } from '#/common/display/NarrowText';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { Route } from './Route';
import type { HeaderRow, Params } from './row';
import { tabNames, type TabName } from './tabs';

const Tabs = createBottomTabNavigator();

const tabs = {
  Home: { label: 'home_page', picture: 'home' },
  Room: { label: 'room_list', picture: 'room' },
  Category: { label: 'category', picture: 'category' },
  Mine: { label: 'mine', picture: 'mine' },
} as const satisfies Record<TabName, object>;

const noHeader: HeaderRow = {};

export function MainBottomTab() {
  return (
    <Tabs.Navigator screenOptions={{ headerShown: false }} tabBar={(bar) => <Bar {...bar} />}>
      {tabNames.map((name) => (
        // The Home tab loads the home and follows its changes, also when the app opens on another tab.
        <Tabs.Screen key={name} name={name} options={{ lazy: name !== 'Home' }}>
          {({ route }) => <Route name={name} row={noHeader} params={route.params as Params | undefined} />}
        </Tabs.Screen>
      ))}
    </Tabs.Navigator>
  );
}

function Bar({ state, navigation, insets }: BottomTabBarProps) {
  const styles = useStyles();
  const t = useText();
  // The icon of the tab that the app opens with isn't animated, so that no start waits for the animations' player.
  const [opening] = useState(state.index);
  const [switched, setSwitched] = useState(false);
  if (!switched && state.index !== opening) setSwitched(true);
  return (
    <View role="tablist" style={[styles.bar, { paddingBottom: insets.bottom }]}>
      {tabNames.map((name, index) => {
        const { label, picture } = tabs[name];
        const chosen = index === state.index;
        return (
          <Press key={name} role="tab" aria-selected={chosen} style={styles.tab} onPress={() => navigation.navigate(name)}>
            {chosen && switched ? (
              <Lottie name={`tab-${picture}`} still={`maintab/${picture}_selected`} style={styles.film} />
            ) : (
              <CommonImage
                name={chosen ? `maintab/${picture}_selected` : `maintab/dark_${picture}_unselect`}
                style={chosen ? styles.film : styles.picture}
              />
            )}
            <NarrowText width={180} numberOfLines={1} style={[styles.label, chosen && styles.chosen]}>
              {t(label)}
            </NarrowText>
          </Press>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  bar: { flexDirection: 'row', justifyContent: 'center', backgroundColor: theme.mainBottomTabCard, boxShadow: theme.barShadow },
  tab: { flex: 1, maxWidth: size(250), minHeight: Math.max(44, size(98)), alignItems: 'center', justifyContent: 'center' },
  film: { width: size(60), height: size(60) },
  picture: { width: size(50), height: size(50), marginVertical: (size(60) - size(50)) / 2 },
  label: { fontSize: size(20), fontWeight: '500', color: theme.mainBottomTabTextUnSelect },
  chosen: { color: theme.mainBottomTabTextSelect },
}));
