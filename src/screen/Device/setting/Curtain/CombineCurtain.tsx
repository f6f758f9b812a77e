import { useState } from 'react';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { SettingList } from '#/common/list/SettingList';
import { askText } from '#/common/overlay/askText';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { getFloorUuidByRoomUuid } from '#/core/home/rooms';
import { useCreation } from '#/core/loading/useCreation';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeaveDevices } from '#/navigation/useLeave';
import { selectFloorAndRoom } from '#/screen/Pick/selectFloorAndRoom';
import { CategoryEnum } from '#/service/kinds';

/** Names the device that a fabric and a sheer curtain become, and gives it a room. */
export default function CombineCurtain({ params }: { params: ParamsOf<'CombineCurain'> }) {
  const t = useText();
  const oneAtATime = useOneAtATime();
  const { deviceIds = '', homeStructId = '', homeStructName = '' } = params;
  // Both are gone once they are one device, and so are the pages that show either.
  const leave = useLeaveDevices(deviceIds.split(','));
  const [deviceName, setDeviceName] = useState(params.deviceName ?? t('combined_curtain'));
  const [room, setRoom] = useState({ id: homeStructId, name: homeStructName });
  const create = useCreation(async (options) => {
    const { deviceList = [] } = await ServiceApi.getCategoryDetail({ categoryId: CategoryEnum.curtain }, options);
    return deviceList.map(({ uuid, name }) => ({ id: uuid, name }));
  });

  async function rename() {
    const question = { title: t('combined_modifydevice_name'), placeholder: t('enter_device_name'), value: deviceName, required: true };
    setDeviceName((await askText(question)) ?? deviceName);
  }

  async function chooseRoom() {
    const defaultValue = { selectedLayer: getFloorUuidByRoomUuid(room.id) ?? '', selectedRoom: room.id };
    const { selectedLayer: floor, selectedRoom: chosen } = (await selectFloorAndRoom({ defaultValue })) ?? {};
    if (chosen) setRoom({ id: chosen.uuid, name: floor?.name && chosen.name ? `${floor.name}-${chosen.name}` : chosen.name });
  }

  async function save() {
    if (!deviceName) return toast(t('enter_device_name'));
    if (!room.id) return toast(t('combined_please_select_room'));
    if (!deviceIds) return toast(t('select_add_devices'));
    const isSaved = await create({ name: deviceName, room: room.id }, async (options) =>
      ServiceApi.addCurtainSet({ deviceIds, deviceName, homeStructId: room.id }, options),
    );
    if (!isSaved) return;
    toast(t('save_success'));
    leave();
  }

  const rows = [
    { title: t('device_name'), value: deviceName, onPress: rename },
    { title: t('room_from'), value: room.name || t('select_room'), onPress: chooseRoom },
  ];
  return (
    <BasePage headerTitle={t('combined_curtain')}>
      <SettingList groups={[{ rows }]}>
        <Button label={t('save')} onPress={() => oneAtATime(save)} />
      </SettingList>
    </BasePage>
  );
}
