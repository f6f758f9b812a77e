import { toFunKey } from '#/service/funKey';
import { funOf, isOn, membersOf, numberOf, towards, type Behaviour, type Step } from './behaviour';

const VOLUME_STEP = 2;

/** Music hosts, players and amplifiers. */
export const media: Behaviour = (device, write): Step => {
  if (!write) return { values: {} };
  const { funNo, funVal } = write;
  const [, level, way] = /^(\w*vol|bright)(plus|sub)$/.exec(funNo) ?? [];
  if (level) {
    const volume = toFunKey(level);
    const limit = numberOf(funOf(device, volume)?.[way === 'plus' ? 'maxVal' : 'minVal']);
    return { values: { [volume]: String(towards(numberOf(device.values[volume]), limit, VOLUME_STEP)) } };
  }
  const firstZone = funNo === 'regionvol' && membersOf(funVal)[1];
  const before = membersOf(device.values.regionvol)[1];
  const isOneVolume = before === undefined || before === device.values.vol;
  if (typeof firstZone === 'string' && isOneVolume) return { values: { vol: firstZone } };
  if (funNo === 'playstatus' && isOn(funVal)) return { values: { switch: 'true' } };
  if (funNo === 'switch' && !isOn(funVal) && device.values.playstatus === 'true') return { values: { playstatus: 'false' } };
  return { values: {} };
};
