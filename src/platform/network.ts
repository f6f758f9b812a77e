import NetInfo from '@react-native-community/netinfo';
import type { NetInfo as State } from '#/core/globals';

// Left alone, iPhones ask a foreign host whether the internet is there.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Tells the network's state now and at each change, until the returned function is called. */
export const followNetwork = (hear: (state: State) => void) =>
  NetInfo.addEventListener(({ type, isConnected, details }) =>
    hear({ type, isConnected, details: { ipAddress: details && 'ipAddress' in details ? (details.ipAddress as string | null) : null } }),
  );
