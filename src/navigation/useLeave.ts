import { StackActions, useNavigation, useRoute } from '@react-navigation/native';

/** Closes this very screen, or so many `screens` from this one down. After a slow save `goBack` would close whichever is on top by then. */
export function useLeave(screens = 1) {
  const navigation = useNavigation();
  const { key } = useRoute();
  return () => navigation.dispatch((state) => ({ ...StackActions.pop(screens), source: key, target: state.key }));
}
