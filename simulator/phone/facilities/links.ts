import { text } from '../../cloud/handler';
import type { Behaviour } from '../facility';
import type { Phone } from '../phone';

const PUSH_LINK = 'zqvhomep://com.velquarin.home.push/main';

/** Links and tapped push messages. While the app isn't running, they are kept for its next start. */
export const links = {
  start(phone: Phone): Behaviour {
    let launchLink: string | undefined;
    let launchNotification: object | undefined;
    const isRunning = () => phone.pages.size > 0 || phone.isStarting;

    function open(link: string) {
      if (isRunning()) phone.sendEvent('url', link);
      else launchLink = link;
    }

    function push(link: string, hId: string) {
      const url = hId ? `${link}${link.includes('?') ? '&' : '?'}hId=${hId}` : link;
      if (phone.state.os === 'ios') {
        const notification = { notificationEventType: 'notificationOpened', extras: { url, hId } };
        if (isRunning()) phone.sendEvent('NotificationEvent', notification);
        else launchNotification = notification;
      } else if (isRunning()) phone.sendEvent('PushMsg', { url, jumpOpen: 1, click: 1 });
      else launchLink = `${PUSH_LINK}?page=${url.replace(/^\w+:\/\//, '').replace('?', '&')}`;
    }

    async function getInitialURL() {
      const link = launchLink;
      launchLink = undefined;
      return link;
    }

    function init() {
      if (launchNotification) phone.sendEvent('NotificationEvent', launchNotification);
      launchNotification = undefined;
    }

    const android = { only: 'android' } as const;
    return {
      bridges: {
        Linking: { getInitialURL: { run: getInitialURL } },
        LoginBridge: { getApnsToken: { only: 'ios', run: (answer) => answer(null, 'simulated-apns-token') } },
        PushModule: { init: { only: 'ios', run: init }, setBadge: { only: 'ios', args: 'counts' } },
        // Like a real phone, it has the push service of one vendor.
        PushBridge: {
          getHwToken: { ...android, run: () => phone.sendEvent('HwPushToken', 'simulated-push-token') },
          getXiaoMiToken: { ...android, run: () => phone.sendEvent('XiaoMiPushRegId', '') },
          getOppoToken: android,
          getVivoToken: android,
          getHonorToken: android,
        },
      },
      actions: {
        link: { label: 'Open link', fields: ['link'], run: ({ link }) => open(text(link)) },
        push: { label: 'Tap push message', fields: ['link', 'homeId'], run: ({ link, homeId }) => push(text(link), text(homeId)) },
      },
    };
  },
};
