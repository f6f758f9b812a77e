import { CategoryEnum } from '#/service/kinds';
import type { MatrixChannel } from '#/service/videoMatrix';
import type { Handlers } from '../cloud/handler';
import { candidate } from '../cloud/records';
import { refuse } from '../cloud/refuse';
import { deviceOf, managedHome } from '../cloud/things';
import { membersOf } from '../device/behaviour';
import { stateOf } from '../state';
import type { Device, Home } from '../world';

const sources = (home: Home) =>
  home.devices.filter(({ categoryId, pageType }) => categoryId === CategoryEnum.movie && !/matrix|_vm/.test(pageType));

const outputsOf = ({ funs, values }: Device) =>
  funs.filter(({ funNo }) => /^output\d$/.test(funNo)).length || Object.keys(membersOf(values.switch)).length;

const configOf = stateOf((matrix: Device) => ({
  channels: Array.from({ length: outputsOf(matrix) }, (_, place): MatrixChannel => {
    const title = ['Lounge', 'Cinema', 'Kitchen', 'Bedroom', 'Study', 'Terrace', 'Gym', 'Hall'][place];
    return { channelNo: place + 1, channelName: place === 1 ? 'Laptop' : '', title, iconIndex: place === 1 ? 'vm_computer' : '' };
  }),
  plugged: false,
}));

/** The first input is a player of the home, if it has one. */
function channelsOf(home: Home, deviceId: unknown) {
  const config = configOf(deviceOf(home, deviceId));
  const [player] = sources(home);
  if (!config.plugged && player && config.channels[0])
    Object.assign(config.channels[0], { deviceId: player.deviceId, pageType: player.pageType, channelName: player.name });
  config.plugged = true;
  return config.channels;
}

const channelIn = (channels: MatrixChannel[], channelNo: unknown) =>
  channels.find((channel) => String(channel.channelNo) === String(channelNo)) ?? refuse('This channel does not exist.', '通道不存在');

export const videoMatrix: Handlers<'videoMatrix'> = {
  getVideoMatrixConfig: ({ deviceId }, { home }) => ({ channelList: channelsOf(home, deviceId) }),

  modifyVideoMatrixConfigOutName({ deviceId, channelNo, outName }, context) {
    channelIn(channelsOf(managedHome(context), deviceId), channelNo).title = outName;
  },

  getVideoMatrixConfigSelectDeviceList: (_, { home }) => ({ list: sources(home).map((device) => candidate(home, device)) }),

  modifyVideoMatrixConfig({ bindDeviceId, channelNo, channelName, iconIndex, deviceId }, context) {
    const home = managedHome(context);
    const linked = bindDeviceId ? deviceOf(home, bindDeviceId) : undefined;
    const change = {
      deviceId: linked?.deviceId,
      pageType: linked?.pageType,
      channelName: String(channelName),
      iconIndex: String(iconIndex),
    };
    Object.assign(channelIn(channelsOf(home, deviceId), channelNo), change);
  },
};
