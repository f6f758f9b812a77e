import { followSipAccount } from '#/core/native/sipAccount';
import { onAppStateChange } from '#/platform/appStateChange';
import { keepPicture } from '#/img/keepPicture';
import { followPush } from './push';

/** What the native side does for a signed-in user, until the returned function is called. */
export function phoneServices() {
  keepPicture('empty/no_net_dark');
  const ends = [followPush(), followSipAccount(onAppStateChange)];
  return () => ends.forEach((end) => end());
}
