import type { DeviceRecord } from '#/service/records';

export type WirelessRoute = 'WirelessGroupDetailScreen' | 'WirelessPanelScreen' | 'RotatePanelScreen' | 'WirelessQelGetewayScreen';

/** A route, the page of a camera or an intercom on the native side, or a partner's own panel. */
export type Destination = WirelessRoute | 'DeviceDetail' | 'nativePage' | 'partnerPanel';

type From = 'tile' | 'link';

const nativeKinds = ['yscamera', 'ysdooraccessg', 'ysdooraccess', 'akuvoxin', 'akuvoxout'];

/** For a wireless device that carries others. Nothing where it opens as any device does. */
function ofWirelessParent(kind: string, from: From): Destination | undefined {
  if (kind === 'hyper_host' || kind === 'qel_gw') return 'WirelessQelGetewayScreen';
  if (kind === 't_h_sensor') return from === 'tile' ? 'DeviceDetail' : undefined;
  if (/^panel(_\d+){2,3}$/.test(kind)) return 'WirelessPanelScreen';
  if (/^panel_knob_\d+$/.test(kind)) return 'RotatePanelScreen';
  if (from === 'tile' && kind.startsWith('panel_') && kind !== 'panel_hvac') return undefined;
  return 'WirelessGroupDetailScreen';
}

/** What opens a device. A few kinds open differently from their tile than by a link or a widget. */
export function destinationOf(device: Partial<DeviceRecord>, from: From): Destination | undefined {
  const { pageType } = device;
  if (!pageType) return undefined;
  const wireless = device.wirelessTag === 1 && device.lastTag === 0 && ofWirelessParent(pageType, from);
  if (wireless) return wireless;
  if (nativeKinds.includes(pageType)) return device.demo ? 'DeviceDetail' : 'nativePage';
  if (device.fromOpenPanel) return 'partnerPanel';
  return pageType === 'bed_gw' && from === 'tile' ? 'WirelessGroupDetailScreen' : 'DeviceDetail';
}
