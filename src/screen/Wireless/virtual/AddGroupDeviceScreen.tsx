import { toast } from '#/common/overlay/toast';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { selectRecords } from '#/screen/Pick/selectRecords';
import type { VirtualNamed } from '#/service/shapes';
import type { VirtualGroupDeviceForm } from '#/service/virtualDevice';
import { DeviceSection } from './DeviceSection';
import { without } from './pickDevices';
import { VirtualForm, type VirtualKind } from './VirtualForm';

/** A named set of devices. */
const kindOf = (typeId: string): VirtualKind<VirtualGroupDeviceForm & VirtualNamed> => ({
  title: 'combined_add_virtual_group_device',
  typeId,
  savesBelow: true,
  load: (deviceId) => ServiceApi.getVirtualGroupDeviceForm({ typeId, deviceId }),
  save: (body, options) => ServiceApi.addOrUpdateVirtualGroupDevice({ body }, options),
  missing: ({ childDevices = [] }) => childDevices.length === 0 && 'combined_please_add_device',
  groups({ childDevices = [] }, change) {
    const ids = childDevices.map(({ uuid }) => uuid);
    async function add() {
      const choice = await selectRecords({
        showFilter: true,
        selectedValue: ids,
        fetchAllData: async () => (await ServiceApi.getVirtualGroupDeviceSelectList({ typeId })).list ?? [],
      });
      if (choice?.ids.length === 0) toast(textNow('请选择设备'));
      // It only adds: a member leaves by the button of its row.
      else if (choice) change({ childDevices: [...childDevices, ...choice.rows.filter(({ uuid }) => !ids.includes(uuid))] });
    }
    return [
      <DeviceSection
        key="members"
        title={textNow('device_list')}
        devices={childDevices}
        onAdd={() => void add()}
        onRemove={(uuid) => change({ childDevices: without(childDevices, uuid) })}
      />,
    ];
  },
});

export default function AddGroupDeviceScreen({ params: { typeId, ...form } }: { params: ParamsOf<'AddGroupDeviceScreen'> }) {
  return <VirtualForm kind={kindOf(typeId)} {...form} />;
}
