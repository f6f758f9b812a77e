import { StackActions, useNavigation, useRoute, type NavigationAction } from '@react-navigation/native';
import { openForms } from './goTo';

type Route = { key: string; params?: { deviceId?: unknown } };

/** Whether a screen closes itself, because its work is done or there is nothing left to do in it. */
export const isOwnLeave = ({ payload }: NavigationAction) => !!payload && 'isOwnLeave' in payload;

function useLeaveWith(countOf: (routes: readonly Route[], ownIndex: number) => number) {
  const navigation = useNavigation();
  const { key } = useRoute();
  return () =>
    navigation.dispatch((state) => {
      const ownIndex = state.routes.findIndex((route) => route.key === key);
      const payload = { count: countOf(state.routes, ownIndex), isOwnLeave: true };
      return { ...StackActions.pop(), payload, source: key, target: state.key };
    });
}

const holdsChanges = (screen?: Route) => [...openForms].some(({ key, isUnsaved }) => key === screen?.key && isUnsaved());

/**
 * Closes this very screen, or so many `screens` from this one down. After a slow save `goBack` would close whichever is on top by then.
 * A link may have opened this one above a form, which stays while it holds unsaved changes.
 */
export const useLeave = (screens = 1) =>
  useLeaveWith((routes, ownIndex) => {
    let count = 1;
    while (count < screens && !holdsChanges(routes[ownIndex - count])) count++;
    return count;
  });

/** For devices that are gone: closes this screen, and those right below it that show one of them, whichever way the user came. */
export const useLeaveDevices = (deviceIds: readonly string[]) =>
  useLeaveWith((routes, ownIndex) => {
    const goes = (route?: Route) => deviceIds.includes(String(route?.params?.deviceId));
    let count = 1;
    while (goes(routes[ownIndex - count])) count++;
    return count;
  });
