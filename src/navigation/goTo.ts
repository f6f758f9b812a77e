import {
  CommonActions,
  StackActions,
  type NavigationAction,
  type NavigationContainerRef,
  type ParamListBase,
} from '@react-navigation/native';
import { frontWindow } from '#/common/overlay/windows';
import { isEditRefused } from '#/core/home/rights';
import type { ParamsGiven, ParamsOf, RouteName } from './routeTypes';
import type { Params } from './row';
import { isForAdmins, loadedScreen, loadScreen } from './screens';
import { isTab } from './tabs';

export type { ParamsOf, RouteName } from './routeTypes';

type Stack = { windowId: string; container: NavigationContainerRef<ParamListBase> };

const stacks: Stack[] = [];

export function registerStack(stack: Stack) {
  stacks.push(stack);
  return () => void stacks.splice(stacks.indexOf(stack), 1);
}

/** Both windows may live in one process. The one in front is steered. */
const frontStack = () => stacks.find(({ windowId }) => windowId === frontWindow())?.container;

/** `useHasRoute` for a sheet, which is rendered outside the stack. */
export const canOpen = (name: RouteName) => !!frontStack()?.getRootState()?.routeNames.includes(name);

const dispatch = (action: NavigationAction) => frontStack()?.dispatch(action);

/** The route on top of the stack. */
export const topRoute = () => frontStack()?.getRootState()?.routes.at(-1) as { name: string; params?: Params } | undefined;

const areSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** How long the second of two quick taps may take to arrive, in ms. */
const DOUBLE_TAP = 1000;
let lastOpened: { name: string; guardedUntil: number } | undefined;

/** The time counts from when the screen is drawn, because a slow phone takes no tap before. */
function guardAgainstDoubleTap(name: string) {
  const opened = { name, guardedUntil: Infinity };
  lastOpened = opened;
  setTimeout(() => (opened.guardedUntil = performance.now() + DOUBLE_TAP));
}

/** Whether this was the second of two quick taps: on a slow phone it still reaches the button after the first has opened the screen. */
function isOpenAlready(name: string, params: unknown) {
  if (lastOpened?.name !== name || performance.now() > lastOpened.guardedUntil) return false;
  const top = topRoute();
  return top?.name === name && areSame(top.params, params);
}

/** The screen's code is loaded while the stack is still being drawn. If that fails, the route tries again and tells the user. */
function open(name: string, action: NavigationAction) {
  if (isForAdmins(name) && isEditRefused()) return;
  dispatch(action);
  guardAgainstDoubleTap(name);
  if (!loadedScreen(name)) loadScreen(name).catch(() => {});
}

/** The forms that `useUnsavedChanges` guards, each with the name and the key of its route. */
export const openForms = new Set<{ route: string; key: string; isUnsaved: () => boolean; mayLeaveAll: () => Promise<boolean> }>();

const holdsChanges = (name: string) => [...openForms].some(({ route, isUnsaved }) => route === name && isUnsaved());

/**
 * Returns to the route when the stack holds it, and else opens it. With `params` its screen begins anew, or if that would lose what the
 * user hasn't saved there, the route is opened once more.
 */
export function openAnew(name: string, params?: Params) {
  if (isTab(name)) open(name, CommonActions.navigate('TabStack', { screen: name }, { pop: true }));
  else if (params && holdsChanges(name)) open(name, StackActions.push(name, params));
  else open(name, CommonActions.navigate(name, params, { pop: true, merge: params === undefined }));
}

/** `goTo` for a name that came with data. One that the stack doesn't know opens nothing. */
export function openRoute(name: string, params?: Params) {
  const routes = frontStack()?.getRootState()?.routes ?? [];
  const last = routes.filter((route) => route.name === name).at(-1);
  // A second tap, or a way back, must not discard what the user did there.
  openAnew(name, areSame(last?.params, params) ? undefined : params);
}

/** Returns to the route when the stack holds it, and else opens it. Its screen stays as it is, unless the parameters are others. */
export const goTo = <Name extends RouteName>(name: Name, ...[params]: ParamsGiven<Name>) => openRoute(name, params as Params | undefined);

/** Opens the route once more, also when the stack holds it below its top. */
export function push<Name extends RouteName>(name: Name, ...[params]: ParamsGiven<Name>) {
  if (!isOpenAlready(name, params)) open(name, StackActions.push(name, params as Params | undefined));
}

/**
 * `push` that says when the route has left the stack, and whether the screen that opened it is on top again.
 * Gives the route's key, or nothing if the stack lacks such a route or has just opened it.
 */
export function pushWithCallback<Name extends RouteName>(name: Name, params: ParamsOf<Name>, left: (isOpenerOnTop: boolean) => void) {
  if (isOpenAlready(name, params)) return undefined;
  const container = frontStack();
  const keys = () => container?.getRootState()?.routes.map(({ key }) => key) ?? [];
  const opener = keys().at(-1);
  open(name, StackActions.push(name, params));
  const opened = keys().at(-1);
  if (!container || !opened || opened === opener) return undefined;
  const stop = container.addListener('state', () => {
    if (keys().includes(opened)) return;
    stop();
    left(keys().at(-1) === opener);
  });
  return opened;
}

/** `push` that waits until the route has left the stack. Gives whether the screen that opened it is on top again. */
export const pushAndWait = <Name extends RouteName>(name: Name, params: ParamsOf<Name>) =>
  new Promise<boolean>((resolve) => {
    if (!pushWithCallback(name, params, resolve)) resolve(true);
  });

/** Opens the route in place of the top one. */
export const replace = <Name extends RouteName>(name: Name, ...[params]: ParamsGiven<Name>) =>
  open(name, StackActions.replace(name, params as Params | undefined));

/** Closes the top screen. The first one stays. */
export const goBack = () => dispatch(StackActions.pop());

/** Closes every screen but the first. */
export function goBackToFirst() {
  if (frontStack()?.getRootState()?.index) dispatch(StackActions.popToTop());
}
