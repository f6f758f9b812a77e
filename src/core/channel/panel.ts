import { app } from '../app';

type PanelLoader = { getBundleDeviceId: () => string | undefined; navigateBack: () => void };

let loader: PanelLoader | undefined;

/** Called when the first partner's panel starts, so that the channels can forward a device's events to its open panel. */
export const setOpenPanel = (given: PanelLoader) => void (loader = given);

/** The device whose partner panel is open. */
export const panelDeviceId = () => loader?.getBundleDeviceId();

export const panelOf = (deviceId: string) => (panelDeviceId() === deviceId ? loader : undefined);

export function notifyPanel(deviceId: string, event: 'deviceFunChange' | 'deviceModify', payload: object | string) {
  if (panelOf(deviceId)) app.emitNative(event, payload);
}

/** A panel lies above the app, and would hide a screen that opens meanwhile. */
export function closePanel() {
  if (panelDeviceId()) loader?.navigateBack();
}
