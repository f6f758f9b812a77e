// Cameras, door stations and intercoms have native pages. Their access tokens are passed to those pages only.
import type { Bridges } from '#/platform/bridges';
import type { IntercomUnit } from '#/service/akuvox';
import type { DeviceRecord } from '#/service/records';
import { getHomeId } from '../account/session';
import { app } from '../app';
import { sendClickLog } from '../channel/cloud';
import { checkParseInt } from '../format/check';
import { ServiceApi } from '../request/ServiceApi';

const ignore = () => {};
const showMessage = (_code: unknown, message?: string) => app.toast(message || app.text('request_wrong'));
const channelOf = (cameraIndex: unknown) => String(checkParseInt(cameraIndex, 1));

/** Like the other openers, it returns whether the service knows the device. */
async function openCamera({ uuid: deviceId, name = '' }: DeviceRecord) {
  const found = await ServiceApi.getYsDeviceDTO({ deviceId });
  if (!found) return false;
  const { serialNo, cameraIndex } = found;
  const { global = '0', limitSecs = 600 } = found;
  const access = [found.appKey ?? '', global, found.token ?? '', getHomeId(), deviceId, serialNo ?? ''] as const;
  app.bridge('YsBridge')?.initLibAndTokenAndPreview?.(...access, channelOf(cameraIndex), name, String(limitSecs), ignore, showMessage);
  sendClickLog('YsCamera', { deviceId, serialNo, cameraIndex, global, limitSecs });
  return true;
}

async function openDoorStation({ uuid: deviceId, name = '' }: DeviceRecord) {
  const found = await ServiceApi.getYsDoorAccessDeviceDTO({ deviceId });
  if (!found) return false;
  const access = [found.appKey ?? '', found.global ?? '0', found.token ?? '', getHomeId(), deviceId, found.serialNo ?? ''] as const;
  const door = [String(found.canOpenDoor ?? 0), String(found.openType ?? 0)] as const;
  app.bridge('YsBridge')?.initLibAndTokenAndOpenTalk?.(...access, channelOf(found.cameraIndex), ...door, name, ignore, showMessage);
  sendClickLog('YsDoorAccess', { deviceId });
  return true;
}

async function openIntercom(device: DeviceRecord) {
  const unit = await ServiceApi.getAkuvoxDeviceUnit({ deviceId: device.uuid });
  if (unit) call(device, unit);
  return !!unit;
}

/** The longest that the app is blocked while the native side begins a call. Some never answer, such as without the microphone. */
const CALL_TIMEOUT_MS = 10_000;

function makeCall(begin: NonNullable<Bridges['AkuvoxBridge']['makeCall']>, sip: string, location: string) {
  console.info('AkuvoxBridge.makeCall');
  const overlay = app.showLoading();
  setTimeout(overlay.close, CALL_TIMEOUT_MS);

  function started() {
    console.info(`AkuvoxBridge.makeCall success sip:${sip}`);
    overlay.close();
  }
  function failed(error?: string) {
    console.error('AkuvoxBridge.makeCall failed');
    overlay.close();
    app.toast([app.text('innerCall_fail'), error].filter(Boolean).join(':'), 'center');
  }
  begin(sip, location, started, failed);
}

/** Calls an indoor station, or shows the video of an outdoor station. */
function call({ uuid, pageType }: DeviceRecord, unit: IntercomUnit) {
  const { sip, location } = unit;
  console.info(`akuvox call sip:${sip ?? ''}`);
  console.info(`akuvox innerCall homeId:${getHomeId()} sip:${sip ?? ''} location:${location ?? ''}`);
  if (!sip || !location) return;
  const intercom = app.bridge('AkuvoxBridge');
  const outdoor = pageType === 'akuvoxout';
  if (app.os === 'ios') {
    if (outdoor) intercom?.gotoMonitor?.(getHomeId(), uuid, ignore, ignore);
    else intercom?.call?.(getHomeId(), sip, ignore, ignore);
  } else if (outdoor) {
    intercom?.gotoMonitor?.(uuid, JSON.stringify(unit), ignore, ignore);
  } else if (intercom?.makeCall) makeCall(intercom.makeCall, sip, location);
  sendClickLog('AkuvoxCall', { sip });
}

const launchers = new Map<string, ['YsBridge' | 'AkuvoxBridge', (device: DeviceRecord) => Promise<boolean>]>([
  ['yscamera', ['YsBridge', openCamera]],
  ['ysdooraccess', ['YsBridge', openDoorStation]],
  ['ysdooraccessg', ['YsBridge', openDoorStation]],
  ['akuvoxin', ['AkuvoxBridge', openIntercom]],
  ['akuvoxout', ['AkuvoxBridge', openIntercom]],
]);

/** `onOpened` is called once the native page was requested, or the user was told that it isn't available. A failed request shows a toast. */
export async function openNativePage(device: DeviceRecord, onOpened?: () => void) {
  const launcher = launchers.get(device.pageType ?? '');
  if (!launcher) return;
  const [bridge, launch] = launcher;
  if (!app.bridge(bridge)) app.toast(app.text('opens_on_phone_only'), 'center');
  else if (!(await launch(device).catch(() => false))) return;
  onOpened?.();
}
