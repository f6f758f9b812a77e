import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { deviceOf } from '../cloud/things';
import { films } from '../outside/media';

export const player: Handlers<'player'> & Handlers<'dodad'> = {
  /** A player sounds through the amplifier in its room. */
  getPlayerExPageInfo({ deviceId }, { home }) {
    const { roomId } = deviceOf(home, deviceId);
    const amplifier = home.devices.find((device) => device.roomId === roomId && device.pageType.endsWith('poweramp'));
    return { showAmp: !!amplifier, ampDeviceId: amplifier?.deviceId };
  },

  getMoviePartDetail({ partId }) {
    const { name, poster } = films[partId] ?? refuse('This clip does not exist.', '影片不存在');
    return { clipId: '1', partId, name, imageV: poster };
  },
};
