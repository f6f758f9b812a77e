import { StackActions, useNavigation, useRoute } from '@react-navigation/native';

/** Closes this very screen. After a slow save `goBack` would close whichever is on top by then. */
export function useLeave() {
  const navigation = useNavigation();
  const { key } = useRoute();
  return () => navigation.dispatch((state) => ({ ...StackActions.pop(), source: key, target: state.key }));
}
