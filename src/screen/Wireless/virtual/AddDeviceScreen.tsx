import { choose } from '#/common/overlay/choose';
import { toast } from '#/common/overlay/toast';
import { checkValMapEmpty } from '#/core/format/check';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { selectRecords } from '#/screen/Pick/selectRecords';
import type { VirtualNamed } from '#/service/shapes';
import type { VirtualFunMapDeviceForm, VirtualFunMapEntry } from '#/service/virtualDevice';
import { FunctionCard } from './FunctionCard';
import { VirtualForm, type VirtualKind } from './VirtualForm';

const isBoundOr = (field: 'mapDeviceId' | 'mapFunNo') => (entry: VirtualFunMapEntry) => !!entry[field] || !!entry.optionalTag;

/** Each function of the device is a function of a real one. */
const kindOf = (typeId: string): VirtualKind<VirtualFunMapDeviceForm & VirtualNamed> => ({
  title: 'combined_add_virtual_group_device',
  typeId,
  savesBelow: true,
  load: (deviceId) => ServiceApi.getVirtualFunMapDeviceForm({ typeId, deviceId }),
  save: (body, options) => ServiceApi.addOrUpdateVirtualFunMapDevice({ body }, options),
  missing({ funs = [] }) {
    if (funs.length === 0) return '功能点不能为空';
    if (!funs.every(isBoundOr('mapDeviceId'))) return 'please_select_device';
    return !funs.every(isBoundOr('mapFunNo')) && '请选择功能点';
  },
  groups({ funs = [] }, change) {
    const set = ({ fun }: VirtualFunMapEntry, part: Partial<VirtualFunMapEntry>) =>
      change({ funs: funs.map((each) => (each.fun === fun ? { ...each, ...part } : each)) });

    async function bind(entry: VirtualFunMapEntry) {
      const choice = await selectRecords({
        singleSelect: true,
        showFilter: true,
        fetchAllData: async () => (await ServiceApi.getVirtualFunMapDeviceSelectList({ typeId, fun: entry.fun })).list ?? [],
      });
      const device = choice?.rows[0];
      if (choice && !device) toast(textNow('请选择设备'));
      if (!device) return;
      const { uuid: mapDeviceId, name: mapDeviceName, desc: mapDeviceDesc, iconIndex: mapDeviceIconIndex } = device;
      set(entry, { mapDeviceId, mapDeviceName, mapDeviceDesc, mapDeviceIconIndex, mapFunNo: '', mapFunNoName: '', mapInnerFunNo: '' });
    }

    async function chooseFunction(entry: VirtualFunMapEntry) {
      const query = { deviceId: entry.mapDeviceId ?? '', fun: entry.fun };
      const names = await ServiceApi.getVirtualFunMapByFun(query, { loading: true }).catch(() => undefined);
      if (!names) return;
      if (checkValMapEmpty(names)) return toast(textNow('no_data'));
      const options = Object.entries(names).map(([value, label]) => ({ value, label }));
      const mapFunNo = await choose(entry.funName ?? entry.fun, options, { titled: true });
      if (mapFunNo) set(entry, { mapFunNo, mapFunNoName: names[mapFunNo] });
    }

    return funs.map((entry) => (
      <FunctionCard
        key={entry.fun}
        entry={entry}
        onBind={() => void bind(entry)}
        onFunction={() => void chooseFunction(entry)}
        onUnbind={() => set(entry, { mapDeviceId: '' })}
      />
    ));
  },
});

export default function AddDeviceScreen({ params: { typeId, ...form } }: { params: ParamsOf<'AddDeviceScreen'> }) {
  return <VirtualForm kind={kindOf(typeId)} {...form} />;
}
