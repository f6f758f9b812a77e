import { getHomeId, getToken } from '#/core/account/session';
import { app } from '#/core/app';
import { jumpScreen } from '#/core/links/jumpScreen';
import { jumpOfMessage, jumpOfNotification } from '#/core/links/pushMessage';
import { ServiceApi } from '#/core/request/ServiceApi';
import { bridge } from '#/platform/bridges';
import { appId, appVersion, os } from '#/platform/deviceInfo';
import { onNativeEvent, onNativeText } from '#/platform/nativeEvents';
import { phoneModel } from '#/platform/phoneModel';

/** Android's push services, in the order in which they are asked. */
const vendors = [
  { ask: 'getHwToken', event: 'HwPushToken', report: 'updateHwPushToken' },
  { ask: 'getXiaoMiToken', event: 'XiaoMiPushRegId', report: 'updateXiaoMiPushToken' },
  { ask: 'getOppoToken', event: 'OppoPushRegId', report: 'updateOppoPushToken' },
  { ask: 'getVivoToken', event: 'VivoPushRegId', report: 'updateVivoPushToken' },
  { ask: 'getHonorToken', event: 'HonorPushToken', report: 'updateHonorPushToken' },
] as const;

const APNS_TIMEOUT_MS = 3000;

/** Reports the phone to the service. If iOS is slow with its push token, the phone is reported without it, and again when it comes. */
export function loginDevice(token = getToken()) {
  function report(apnsToken = '') {
    if (token !== getToken()) return;
    const model = phoneModel();
    const version = { appType: os === 'ios' ? 1 : 0, version: appVersion(), bundleId: appId(), id: app.installId() };
    const fields = { ...model, ...version, deviceId: model.model, os: model.systemName, token, apnsToken, homeId: getHomeId() };
    void ServiceApi.loginDevice(fields, { silent: true });
  }

  const login = bridge('LoginBridge');
  if (os !== 'ios' || !login?.getApnsToken) return report();
  const timer = setTimeout(report, APNS_TIMEOUT_MS);
  const answer = (_error: unknown, apnsToken?: string) => {
    clearTimeout(timer);
    report(apnsToken);
  };
  login.getApnsToken(answer, (error) => answer(error));
}

function followVendorTokens() {
  const ends = vendors.map(({ event, report }) =>
    onNativeText(event, (token) => {
      void ServiceApi[report]({ deviceId: app.installId(), token }, { silent: true }).then(
        ({ code }) => code === '200' || console.warn(`The token of "${event}" could not be reported.`),
      );
    }),
  );
  for (const { ask } of vendors) bridge('PushBridge')?.[ask]?.();
  return ends;
}

const follow = (jump: Parameters<typeof jumpScreen> | undefined) => jump && jumpScreen(...jump);

function followNotifications() {
  // Listens before `init`, which may deliver the notification that launched the app.
  const end = onNativeEvent('NotificationEvent', (event) => follow(jumpOfNotification(event)));
  bridge('PushModule')?.init?.();
  bridge('PushModule')?.setBadge?.({ badge: 0, appBadge: 0 });
  return [end];
}

/** Registers the phone for push messages and follows their links, until the returned function is called. */
export function followPush() {
  loginDevice();
  const ends = [
    onNativeEvent('PushMsg', (message) => follow(jumpOfMessage(message))),
    ...(os === 'ios' ? followNotifications() : followVendorTokens()),
  ];
  return () => ends.forEach((end) => end());
}
