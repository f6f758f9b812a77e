import {
  DefaultTheme,
  NavigationContainer,
  useNavigationContainerRef,
  type InitialState,
  type ParamListBase,
  type RouteProp,
} from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { use, useEffect, useLayoutEffect, useRef } from 'react';
import { addStack } from '#/common/overlay/screens';
import { followScreens } from '#/common/overlay/show';
import { TapGuard } from '#/common/overlay/TapGuard';
import { frontWindow, WindowContext } from '#/common/overlay/windows';
import { emitMsg } from '#/core/events/bus';
import { publicParams } from '#/core/channel/publicParams';
import { onPageBack } from '#/platform/back';
import { os } from '#/platform/deviceInfo';
import { useReducedMotion } from '#/platform/motion';
import { atOnce, sideways } from '#/platform/transition';
import { useTheme } from '#/theme/theme';
import { isAsked } from './askScreen';
import { registerStack } from './goTo';
import { MainBottomTab } from './MainBottomTab';
import { OnlyOnTop, Route } from './Route';
import type { Params, RouteRow } from './row';
import { openIds, screenId } from './screenIds';

const Stack = createStackNavigator();

export type OpenRoute = { name: string; params?: Params };

type Props = {
  routes: Record<string, RouteRow>;
  /** The tab bar is the first screen. */
  tabs?: boolean;
  initialState: InitialState;
  /** Gives Android the swipe back that iOS always has. */
  swipeBack?: boolean;
  /** Called with the open routes, the one on top last, at the start and at each change. Those that were opened for an answer are left out. */
  onRoutes?: (routes: OpenRoute[]) => unknown;
};

/** A stack of routes. Each route draws its own header, so that neither language nor header handlers ever redraw the stack. */
export function Navigation({ routes, tabs = false, initialState, swipeBack = false, onRoutes }: Props) {
  const { scheme, theme } = useTheme();
  const still = useReducedMotion();
  const container = useNavigationContainerRef<ParamListBase>();
  const windowId = use(WindowContext);
  const reported = useRef('');

  useLayoutEffect(() => registerStack({ windowId, container }), [windowId, container]);
  useLayoutEffect(() => addStack(windowId, () => openIds(container.getRootState())), [windowId, container]);
  useEffect(
    () => onPageBack({ can: () => frontWindow() === windowId && container.canGoBack(), go: () => container.goBack() }),
    [windowId, container],
  );

  function report() {
    followScreens(windowId);
    const route = container.getCurrentRoute();
    if (!route) return;
    const open = (container.getRootState()?.routes ?? []).filter(({ key }) => !isAsked(key));
    // The first may be the tabs, of which one is open.
    onRoutes?.(open.map(({ state, ...each }) => (state?.routes[state.index ?? 0] ?? each) as OpenRoute));
    if (route.name !== reported.current) emitMsg('screen_shown', { name: route.name, params: publicParams(route.name, route.params) });
    reported.current = route.name;
  }

  const colors = { ...DefaultTheme.colors, card: theme.mainBottomTabCard, background: theme.background };
  return (
    <NavigationContainer
      ref={container}
      initialState={initialState}
      theme={{ ...DefaultTheme, dark: scheme === 'dark', colors }}
      documentTitle={{ enabled: false }}
      onReady={report}
      onStateChange={report}
    >
      <RouteStack routes={routes} tabs={tabs} still={still} swipeBack={swipeBack} />
    </NavigationContainer>
  );
}

function cardOptions(row: RouteRow | undefined, still: boolean, swipeBack: boolean): StackNavigationOptions {
  return {
    headerShown: false,
    ...(still ? atOnce : { animation: row?.vertical ? 'slide_from_bottom' : sideways }),
    // Left unset, it would go off together with the animation under Reduce Motion.
    gestureEnabled: os === 'ios' || swipeBack,
    // The library's 50 points reach over the knob of a slider at its least, and who pulled that would take the page away.
    gestureResponseDistance: row?.vertical ? undefined : 20,
    // Without it a page grows with its content in the browser, in place of scrolling inside the window.
    cardStyle: { flex: 1, overflow: 'hidden' },
  };
}

function TabStack() {
  return (
    <OnlyOnTop>
      <MainBottomTab />
    </OnlyOnTop>
  );
}

function RouteStack({ routes, tabs, still, swipeBack }: { routes: Props['routes']; tabs: boolean; still: boolean; swipeBack: boolean }) {
  const draw = ({ route: { name, params } }: { route: RouteProp<ParamListBase> }) => {
    const row = routes[name];
    return row ? <Route name={name} row={row} params={params as Params | undefined} /> : null;
  };
  return (
    <Stack.Navigator
      screenOptions={({ route }) => cardOptions(routes[route.name], still, swipeBack)}
      layout={({ state, children }) => (
        <>
          {children}
          <TapGuard key={screenId(state.routes[state.index]!)} />
        </>
      )}
    >
      {tabs ? <Stack.Screen name="TabStack" component={TabStack} /> : null}
      {Object.keys(routes).map((name) => (
        <Stack.Screen key={name} name={name}>
          {draw}
        </Stack.Screen>
      ))}
    </Stack.Navigator>
  );
}
