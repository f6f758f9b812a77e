import {
  CommonActions,
  StackActions,
  type NavigationAction,
  type NavigationContainerRef,
  type ParamListBase,
} from '@react-navigation/native';
import { frontWindow } from '#/common/ask/windows';
import type { ParamsGiven, RouteName } from './names';
import type { Params } from './row';
import { loadedScreen, loadScreen } from './screens';
import { isTab } from './tabs';

export type { ParamsOf, RouteName } from './names';

type Stack = { windowId: string; container: NavigationContainerRef<ParamListBase> };

const stacks: Stack[] = [];

export function steer(stack: Stack) {
  stacks.push(stack);
  return () => void stacks.splice(stacks.indexOf(stack), 1);
}

/** Both windows may live in one process. The one in front is steered. */
const steered = () => stacks.find(({ windowId }) => windowId === frontWindow())?.container;

/** `useHasRoute` for a sheet, which is rendered outside the stack. */
export const canOpen = (name: RouteName) => !!steered()?.getRootState()?.routeNames.includes(name);

const dispatch = (action: NavigationAction) => steered()?.dispatch(action);

/** The route on top of the stack. */
export const topRoute = () => steered()?.getRootState()?.routes.at(-1) as { name: string; params?: Params } | undefined;

/** The screen's code travels while the stack is still being drawn. Should that fail, the route tries again and tells. */
function open(name: string, action: NavigationAction) {
  dispatch(action);
  if (!loadedScreen(name)) loadScreen(name).catch(() => {});
}

/** `goTo` for a name that came with data. One that the stack doesn't know opens nothing. */
export function openRoute(name: string, params?: Params) {
  if (isTab(name)) open(name, CommonActions.navigate('TabStack', { screen: name, params }, { pop: true }));
  // Returning without parameters leaves a screen the ones it has.
  else open(name, CommonActions.navigate(name, params, { pop: true, merge: params === undefined }));
}

/** Returns to the route when the stack holds it, and else opens it. */
export const goTo = <Name extends RouteName>(name: Name, ...[params]: ParamsGiven<Name>) => openRoute(name, params as Params | undefined);

/** Opens the route once more, also when the stack holds it. */
export const push = <Name extends RouteName>(name: Name, ...[params]: ParamsGiven<Name>) =>
  open(name, StackActions.push(name, params as Params | undefined));

/** `push` that waits until the route has left the stack. Gives whether the screen that opened it is on top again. */
export function visit<Name extends RouteName>(name: Name, ...params: ParamsGiven<Name>) {
  const container = steered();
  const keys = () => container?.getRootState()?.routes.map(({ key }) => key) ?? [];
  const opener = keys().at(-1);
  push(name, ...params);
  const opened = keys().at(-1);
  if (!container || !opened || opened === opener) return Promise.resolve(true);
  return new Promise<boolean>((resolve) => {
    const stop = container.addListener('state', () => {
      if (keys().includes(opened)) return;
      stop();
      resolve(keys().at(-1) === opener);
    });
  });
}

/** Opens the route in place of the top one. */
export const replace = <Name extends RouteName>(name: Name, ...[params]: ParamsGiven<Name>) =>
  open(name, StackActions.replace(name, params as Params | undefined));

/** Closes the top screen. The first one stays. */
export const goBack = () => dispatch(StackActions.pop());

/** Closes every screen but the first. */
export function goBackToFirst() {
  if (steered()?.getRootState()?.index) dispatch(StackActions.popToTop());
}
