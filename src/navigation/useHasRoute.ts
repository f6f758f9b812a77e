import { useNavigation } from '@react-navigation/native';

/** Tells which routes this screen's stack has. The second window lacks many: opening one does nothing, so hide the link to it. */
export function useHasRoute() {
  const names: readonly string[] = useNavigation().getState()?.routeNames ?? [];
  return (name: string) => names.includes(name);
}
