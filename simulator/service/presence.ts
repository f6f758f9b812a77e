import { flag, type Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { storedRecord } from '../cloud/storedRecord';
import { regionKeys } from '../device/families/sensors';

const named = ['Sofa', 'Desk', '', '', '', 'Door', '', 'Window'];

const regions = storedRecord(() => ({
  mapArea: regionKeys.map((key, index) => ({
    key,
    keyName: `Area ${index + 1}`,
    areaName: named[index] ?? '',
    enable: index < named.length,
  })),
}));

export const presence: Handlers<'aqara'> = {
  getFP2ConfigDTO: regions.read,
  modifyFP2RegionName: regions.set(({ key, defineName, enable }, { mapArea }) => {
    if (!regionKeys.includes(key)) refuse('This area does not exist.', '区域不存在');
    return { mapArea: mapArea.map((region) => (region.key === key ? { ...region, areaName: defineName, enable: flag(enable) } : region)) };
  }),
};
