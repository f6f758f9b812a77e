import { host } from '../host';

type OpenPanel = { deviceId: string; navigateBack: () => void };

let panel: OpenPanel | undefined;

/** Set by the loader of partner panels, so that the channels can forward a device's events to its open panel. */
export const setOpenPanel = (open: OpenPanel | undefined) => void (panel = open);

export const panelOf = (deviceId: string) => (panel?.deviceId === deviceId ? panel : undefined);

export function notifyPanel(deviceId: string, event: 'deviceFunChange' | 'deviceModify', payload: object | string) {
  if (panelOf(deviceId)) host.emitNative(event, payload);
}
