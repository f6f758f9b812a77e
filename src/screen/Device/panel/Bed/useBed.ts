import { rememberHome } from '#/core/account/session';
import { isRecent } from '#/core/format/check';
import { applyWrites, type Write } from '#/core/home/control';
import { BedControlCode } from '#/device/bed/codes';
import { usePanelDevice } from '../kit/usePanelDevice';

/** After so long a bed has come to the end of its way. What moves then, somebody else has begun. */
const WAY_MS = 30_000;

/** By bed, what it was told last. */
const latest = new Map<string, object>();

async function send(uuid: string, code: number) {
  const write: Write = { funNo: 'bed_control', value: code, hold: true };
  const isSameHome = rememberHome();
  const releasedAt = Date.now();
  latest.set(uuid, write);
  let isSent = await applyWrites(uuid, [write], { surely: true }).sent;
  if (code !== BedControlCode.motorStop) return;
  // It moves on until it has heard this, and somebody lies in it. One stop too many only has to be answered by another press.
  while (!isSent && latest.get(uuid) === write && isSameHome() && isRecent(releasedAt, WAY_MS))
    isSent = await applyWrites(uuid, [write], { silent: true, surely: true }).sent;
}

/** Sends a code to the page's bed. */
export function useBed() {
  const { device, has } = usePanelDevice();
  return (code: number) => {
    if (has('bed_control')) void send(device.uuid, code);
  };
}
