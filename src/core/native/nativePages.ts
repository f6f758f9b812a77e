// Cameras, door stations and intercoms have their pages on the native side. Their access tokens go there and nowhere else.
import type { IntercomUnit } from '#/service/akuvox';
import type { DeviceRecord } from '#/service/records';
import { sendClickLog } from '../channel/cloud';
import { checkParseInt } from '../format/check';
import { host } from '../host';
import { ServiceApi } from '../request/ServiceApi';
import { getHomeId } from '../account/session';

const ignore = () => {};
const tellMessage = (_code: unknown, message?: string) => host.toast(message || host.text('request_wrong'));
const channelOf = (cameraIndex: unknown) => String(checkParseInt(cameraIndex, 1));

/** Each says whether the service knew the device. */
async function openCamera({ uuid: deviceId, name = '' }: DeviceRecord) {
  const found = await ServiceApi.getYsDeviceDTO({ deviceId });
  if (!found) return false;
  const { serialNo, cameraIndex } = found;
  const [global, limitSecs] = [found.global ?? '0', found.limitSecs ?? 600];
  const access = [found.appKey ?? '', String(global), found.token ?? '', getHomeId(), deviceId, serialNo ?? ''] as const;
  host.bridge('YsBridge')?.initLibAndTokenAndPreview?.(...access, channelOf(cameraIndex), name, String(limitSecs), ignore, tellMessage);
  sendClickLog('YsCamera', { deviceId, serialNo, cameraIndex, global, limitSecs });
  return true;
}

async function openDoorStation({ uuid: deviceId, name = '' }: DeviceRecord) {
  const found = await ServiceApi.getYsDoorAccessDeviceDTO({ deviceId });
  if (!found) return false;
  const access = [found.appKey ?? '', String(found.global ?? '0'), found.token ?? '', getHomeId(), deviceId, found.serialNo ?? ''] as const;
  const door = [String(found.canOpenDoor ?? 0), String(found.openType ?? 0)] as const;
  host.bridge('YsBridge')?.initLibAndTokenAndOpenTalk?.(...access, channelOf(found.cameraIndex), ...door, name, ignore, tellMessage);
  sendClickLog('YsDoorAccess', { deviceId });
  return true;
}

async function openIntercom(device: DeviceRecord) {
  const unit = await ServiceApi.getAkuvoxDeviceUnit({ deviceId: device.uuid });
  if (unit) call(device, unit);
  return !!unit;
}

function callFailed(error?: string) {
  host.hideLoading();
  host.toast([host.text('innerCall_fail'), error].filter(Boolean).join(':'), 'center');
}

/** Calls an indoor station, or shows what an outdoor one sees. */
function call({ uuid, pageType }: DeviceRecord, unit: IntercomUnit) {
  const { sip, location } = unit;
  if (!sip || !location) return;
  const intercom = host.bridge('AkuvoxBridge');
  const outdoor = pageType?.toLowerCase() === 'akuvoxout';
  if (host.os === 'ios') {
    if (outdoor) intercom?.gotoMonitor?.(getHomeId(), uuid, ignore, ignore);
    else intercom?.call?.(getHomeId(), sip, ignore, ignore);
  } else if (outdoor) {
    intercom?.gotoMonitor?.(uuid, JSON.stringify(unit), ignore, ignore);
  } else if (intercom?.makeCall) {
    host.showLoading();
    intercom.makeCall(sip, location, host.hideLoading, callFailed);
  }
  sendClickLog('AkuvoxCall', { sip });
}

const launchers = new Map<string, ['YsBridge' | 'AkuvoxBridge', (device: DeviceRecord) => Promise<boolean>]>([
  ['yscamera', ['YsBridge', openCamera]],
  ['ysdooraccess', ['YsBridge', openDoorStation]],
  ['ysdooraccessg', ['YsBridge', openDoorStation]],
  ['akuvoxin', ['AkuvoxBridge', openIntercom]],
  ['akuvoxout', ['AkuvoxBridge', openIntercom]],
]);

/** `onOpened` comes once the native side has the page, or the user knows that there is none here. A failed request has been told. */
export async function toYsBridgePage(device: DeviceRecord, onOpened?: () => void) {
  const launcher = launchers.get(device.pageType?.toLowerCase() ?? '');
  if (!launcher) return;
  const [bridge, launch] = launcher;
  if (!host.bridge(bridge)) host.toast(host.text('opens_on_phone_only'), 'center');
  else if (!(await launch(device).catch(() => false))) return;
  onOpened?.();
}
