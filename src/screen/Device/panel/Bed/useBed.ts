import { applyWrites, type Write } from '#/core/home/control';
import { BedControlCode } from '#/device/bed/codes';
import { usePanelDevice } from '../kit/usePanelDevice';

/** For a minute, at least, a bed that could not be stopped is told to stop again. */
const STOP_TRIES = 12;

let newest = {};

async function send(uuid: string, code: number) {
  const own = (newest = {});
  const write: Write = { funNo: 'bed_control', value: code, hold: true };
  let isSent = await applyWrites(uuid, [write]).sent;
  // It moves on until it has heard this, and somebody lies in it.
  for (let tries = 0; code === BedControlCode.motorStop && !isSent && own === newest && tries < STOP_TRIES; tries++)
    isSent = await applyWrites(uuid, [write], { silent: true }).sent;
}

/** Sends a code to the page's bed. */
export function useBed() {
  const { device, has } = usePanelDevice();
  return (code: number) => {
    if (has('bed_control')) void send(device.uuid, code);
  };
}
