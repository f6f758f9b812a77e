import { SettingList } from '#/common/list/SettingList';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { selectRecords } from '#/screen/Pick/selectRecords';
import type { CombineSlot } from '#/service/wireless';

/** The places of a combined device, and the devices that fill them. The service has no operation that stores a choice. */
export default function CombinedSlotsScreen({ params }: { params: ParamsOf<'WirelessCombinedChildDeviceBindScreen'> }) {
  const t = useText();
  const { deviceId } = params;
  const { data, loading, reload, update } = useLoad(
    async () => (await ServiceApi.getWirelessCombineChildDevices({ deviceId })).childDevices ?? [],
    [deviceId],
  );

  async function fill(slot: CombineSlot, place: number) {
    const choice = await selectRecords({
      showFilter: true,
      singleSelect: true,
      fetchAllData: () => ServiceApi.getWirelessCombineChildSelectDevices({ deviceId }),
    });
    const device = choice?.rows[0];
    if (choice && !device) toast(t('请选择设备'));
    if (!device) return;
    const filled = { ...slot, deviceId: device.uuid, deviceName: device.deviceName ?? device.name };
    update((slots) => slots.map((each, index) => (index === place ? filled : each)));
  }

  return (
    <BasePage headerTitle={t('child_device')}>
      {data ? (
        <SettingList
          groups={[
            { rows: data.map((slot, place) => ({ title: slot.keyName, value: slot.deviceName, onPress: () => void fill(slot, place) })) },
          ]}
        />
      ) : (
        <NotLoaded loading={loading} reload={reload} />
      )}
    </BasePage>
  );
}
