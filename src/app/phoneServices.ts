import { followSipAccount } from '#/core/native/sipAccount';
import { onAppStateChange } from '#/platform/appStateChange';
import { followPush } from './push';

/** What the native side does for a signed-in user, until the returned function is called. */
export function phoneServices() {
  const ends = [followPush(), followSipAccount(onAppStateChange)];
  return () => ends.forEach((end) => end());
}
