// After a start or a home switch, the Home tab and the catch-up of the new registration both need the main page. They share one request.
import { isRecent } from '../format/check';
import { isInternetSucc } from '../globals';
import { getLastMainPage } from '../home/mainPage';
import { refreshDeviceAllVal } from '../home/refresh';
import { ServiceApi } from '../request/ServiceApi';

/** How long the Home tab waits for the catch-up to send its request. */
const WAIT_MS = 1000;
/** A Home tab that opens later than this sends its own request. */
const SHARE_MS = 5000;

type SharedLoad = { startedAt: number; succeeded: Promise<boolean>; resolve: (succeeded: boolean | Promise<boolean>) => void };

let shared: SharedLoad | undefined;

/** Call it when a registration is about to happen, whose catch-up will load the main page. */
export function expectRegistration() {
  let resolve: SharedLoad['resolve'] = () => {};
  const succeeded = new Promise<boolean>((settle) => (resolve = settle));
  shared = { startedAt: Date.now(), succeeded, resolve };
  setTimeout(resolve, WAIT_MS, false);
}

/** Passes the catch-up's request to a waiting `openMainPage`, and handles its rejection. */
export function shareMainPageRequest(request: Promise<unknown>) {
  const succeeded = request.then(
    () => true,
    () => false,
  );
  shared?.resolve(succeeded);
}

/** Loads a home's main page for the first time. While a cached page is on screen, it can afford to wait for the catch-up's request. */
export async function openMainPage() {
  const load = shared;
  if (load && isRecent(load.startedAt, SHARE_MS) && getLastMainPage()) {
    // Connecting takes several round trips, and the values are what the user looks at.
    if (!isInternetSucc) void refreshDeviceAllVal();
    const succeeded = await load.succeeded;
    const homeHasChanged = shared !== load;
    if (succeeded || homeHasChanged) return;
  }
  await ServiceApi.getMainPage();
}
