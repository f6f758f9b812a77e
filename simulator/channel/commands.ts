import { toFunKey } from '#/service/funKey';
import type { Announcements } from '../announce';
import { text } from '../cloud/handler';
import { control } from '../device/control';
import { fieldsIn } from '../fields';
import { withoutSecrets } from '../operator/log';
import { mayBeLate } from '../quirks/device';
import { runScene } from '../scene/run';
import type { Simulation } from '../simulation';
import { originalOf } from '../state';
import { deviceIn, type Home } from '../world';

/** Whoever gave a command has been told by then that it failed, and may have left. */
export const LIFETIME_MS = 5000;

export type Channel = 'cloud' | 'local';

/** What came over a channel: `home` is the one that the connection may act in, if any. */
type Arrival = { simulation: Simulation; channel: Channel; home: Home | undefined };

type OnRefusal = (refusal: Announcements['app_control_cb']) => void;

/** `onRefusal` gets the reason if it isn't carried out. */
export function takeControl(
  { simulation, channel, home }: Arrival,
  deviceId: string,
  sent: Record<string, unknown>,
  onRefusal?: OnRefusal,
) {
  const funNo = text(sent.funNo);
  const funVal = text(sent.funVal);
  const known = home && funNo && deviceIn(home, deviceId);
  const shown = fieldsIn(withoutSecrets({ [funNo]: funVal }))[funNo];
  simulation.operator.log.add('control', { channel, deviceId, funNo, funVal: shown, outcome: known ? 'ok' : 'refused' });
  if (known) mayBeLate(simulation, 'lateEcho', () => control(simulation, originalOf(home), deviceId, toFunKey(funNo), funVal, onRefusal));
  else onRefusal?.({ code: '1', errorMsg: 'This device is not in your home.' });
}

export function takeScene({ simulation, channel, home }: Arrival, sceneId: string, onRefusal?: OnRefusal) {
  const known = home?.scenes.flatMap((scene) => [scene, ...scene.children]).some((state) => state.sceneId === sceneId);
  simulation.operator.log.add('scene', { channel, sceneId, outcome: known ? 'ok' : 'refused' });
  if (home && known) runScene(simulation, originalOf(home), sceneId);
  else onRefusal?.({ code: '1', errorMsg: 'This scene is not in your home.' });
}
