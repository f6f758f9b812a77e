import { deviceChanged } from '../changes';
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { deviceOf, managedHome, nameOf } from '../cloud/things';
import { membersOf } from '../device/behaviour';
import type { Device } from '../world';

/** Each channel's key, and the property that holds its name. */
function channelsOf({ funs, values }: Device) {
  const keys = [...funs.map(({ funNo }) => funNo), ...Object.keys(membersOf(values.channelswitch))];
  return keys.flatMap((key) => {
    const number = /^(?:chan)?([1-9]\d*)$/.exec(key)?.[1];
    return number ? { key, keyName: `Channel ${number}`, property: `cname${number}` } : [];
  });
}

export const seqpower: Handlers<'seqpower'> = {
  getSeqPowerConfigDTO({ deviceId }, { home }) {
    const device = deviceOf(home, deviceId);
    return {
      mapChannel: channelsOf(device).map(({ property, ...channel }) => ({ ...channel, channelName: device.properties[property] ?? '' })),
    };
  },

  modifySeqPowerChannelName({ deviceId, key, channelName }, context) {
    const home = managedHome(context);
    const device = deviceOf(home, deviceId);
    const channel = channelsOf(device).find((each) => each.key === key) ?? refuse('The device has no such channel.', '设备没有该通道');
    device.properties = { ...device.properties, [channel.property]: nameOf(channelName) };
    deviceChanged(context, home, device);
  },
};
