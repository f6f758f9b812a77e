import { host } from '../host';

type OpenPanel = { deviceId: string; navigateBack: () => void };

let panel: OpenPanel | undefined;

/** The loader of partner panels says which one is open, so that the channels can tell it of its device. */
export const setOpenPanel = (open: OpenPanel | undefined) => void (panel = open);

export const panelOf = (deviceId: string) => (panel?.deviceId === deviceId ? panel : undefined);

export function tellPanel(deviceId: string, event: 'deviceFunChange' | 'deviceModify', payload: object | string) {
  if (panelOf(deviceId)) host.emitNative(event, payload);
}
