import type { InitialState } from '@react-navigation/native';
import { isTab } from '#/navigation/tabs';
import type { Address } from '#/platform/address';
import { isLinkable, loginRoutes, mainRoutes } from './routes';

/** The stack that an address asks for: the route lies over the stack's first screen, so that there is a way back. */
export function startState(signedIn: boolean, address?: Address): InitialState {
  const [routes, first] = signedIn ? [mainRoutes, 'TabStack'] : [loginRoutes, 'Login'];
  if (address && signedIn && isTab(address.name)) return { routes: [{ name: first, state: { routes: [address] } }] };
  const opens = address && address.name !== first && isLinkable(routes, address.name);
  return { routes: opens ? [{ name: first }, address] : [{ name: first }] };
}

/** Whether the address has to wait until somebody has signed in. */
export const needsLogin = ({ name }: Address) => !Object.hasOwn(loginRoutes, name);
