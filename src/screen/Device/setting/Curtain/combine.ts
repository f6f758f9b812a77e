import { choose } from '#/common/overlay/choose';
import { wholeDeviceList } from '#/core/home/refresh';
import { textNow } from '#/locales/text';
import { push } from '#/navigation/goTo';
import { selectRecords } from '#/screen/Pick/selectRecords';
import type { DeviceRecord } from '#/service/records';

const roles = ['select_fabric_curtain', 'select_sheer_curtain'] as const;

/** Asks which layer the second curtain is and which curtain that is, then opens the page that names the pair. */
export async function combine({ uuid, pageType, roomId = '', desc = '' }: DeviceRecord) {
  const role = await choose(
    textNow('combined_curtain'),
    roles.map((value) => ({ value, label: textNow(value) })),
  );
  if (!role) return;

  const choice = await selectRecords({
    title: textNow(role),
    singleSelect: true,
    showFilter: true,
    fetchAllData: async () =>
      (await wholeDeviceList()).flatMap((other) =>
        other.pageType === pageType && other.uuid !== uuid ? { ...other, selected: false } : [],
      ),
    save: (_, ids) => ids.length > 0 || Promise.reject(new Error(textNow('select_add_devices'))),
  });
  const partner = choice?.rows[0];
  if (!partner) return;

  push('CombineCurain', {
    deviceIds: (role === 'select_fabric_curtain' ? [partner.uuid, uuid] : [uuid, partner.uuid]).join(','),
    deviceName: partner.name || textNow('combined_curtain'),
    homeStructId: roomId,
    homeStructName: desc,
  });
}
