import { Loading } from '#/common/overlay/Loading';
import { toast } from '#/common/overlay/toast';
import { destinationOf, type Destination } from '#/device/opening';
import { textNow } from '#/locales/text';
import { goTo, push, topRoute } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import { getScheme } from '#/theme/scheme';
import { fetchPage } from './fetchPage';

/** The longest that the overlay waits for a camera's or an intercom's page. */
const OVERLAY_TIMEOUT = 3000;

/** Further presses are ignored until the page has opened, but for this long at most. */
const OPENING_TIMEOUT = 1500;

function showPage(go: typeof goTo, device: DeviceRecord) {
  const { name, uuid, pageType, online } = device;
  const params = { title: name, deviceId: uuid, pageType, online };
  void fetchPage(device);
  go('DeviceDetail', params);
}

const toastNotLoaded = () => toast(textNow('request_wrong'));

/** `onOpened` isn't called when nothing opens. */
function open(destination: Destination | undefined, device: DeviceRecord, onOpened?: () => void) {
  if (!destination) return;
  if (destination === 'nativePage') {
    const waiting = Loading.show();
    setTimeout(() => waiting.close(), OVERLAY_TIMEOUT);
    const opened = () => {
      waiting.close();
      onOpened?.();
    };
    void import('#/core/native/nativePages').then(({ openNativePage }) => openNativePage(device, opened), toastNotLoaded);
  } else if (destination === 'partnerPanel') {
    const isDark = getScheme() === 'dark';
    void import('#/partner/loader/openPanel')
      .then(({ openPartnerPanel }) => openPartnerPanel(device, isDark), toastNotLoaded)
      .finally(onOpened);
  } else {
    if (destination === 'DeviceDetail') showPage(goTo, device);
    else goTo(destination, { deviceId: device.uuid, deviceName: device.name });
    onOpened?.();
  }
}

/** What a press on one tile does. */
export function createOpener() {
  let ignoredUntil = 0;
  return (device: DeviceRecord) => {
    if (Date.now() < ignoredUntil) return;
    ignoredUntil = Date.now() + OPENING_TIMEOUT;
    open(destinationOf(device, 'tile'), device, () => (ignoredUntil = 0));
  };
}

/** For links and widgets: the page comes on top of whatever is open, unless it is there already. */
export function openDeviceDetail(device: DeviceRecord) {
  const destination = destinationOf(device, 'link');
  if (destination !== 'DeviceDetail') return open(destination, device);
  const top = topRoute();
  if (top?.name !== destination || String(top.params?.deviceId) !== device.uuid) showPage(push, device);
}
