import type { View } from 'react-native';
import { menu } from '#/common/overlay/menu';
import { toast } from '#/common/overlay/toast';
import { isEditRefused } from '#/core/home/rights';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { RoomRecord } from '#/service/records';
import { PictureCard } from '../shared/PictureCard';
import { roomPicture } from '../shared/roomPicture';
import { DeviceBox } from './DeviceBox';

type Props = { room: RoomRecord; grid: boolean; pictured: boolean };

export function RoomCard({ room, grid, pictured }: Props) {
  const open = (categroyId?: string) => goTo('RoomDetailScreen', { title: room.name, roomId: room.uuid, categroyId });
  return (
    <PictureCard
      veiled
      name={room.name}
      grid={grid}
      picture={pictured ? roomPicture({ ...room, bgUrl: room.smallBgUrl || room.bgUrl }) : undefined}
      onPress={open}
      onMenu={(button) => void showRoomMenu(button, room)}
    >
      <DeviceBox roomId={room.uuid} grid={grid} pictured={pictured} open={open} />
    </PictureCard>
  );
}

async function showRoomMenu(button: View, { uuid: roomId, fav, showSetting }: RoomRecord) {
  const toastDone = () => toast(textNow('operation_success'));
  const pin = async () => isEditRefused() || ServiceApi.topStruct({ id: roomId }).then(toastDone);
  const openSettings = async () => goTo('RoomSetting', { roomId });
  const flipFavourite = () => (fav ? ServiceApi.unFavRoom : ServiceApi.favRoom)({ ids: [roomId] }).then(toastDone);

  const act = await menu(button, [
    { label: textNow('topping'), value: pin },
    ...(showSetting ? [{ label: textNow('setting'), value: openSettings }] : []),
    { label: textNow(fav ? 'remove_common' : 'set_common'), value: flipFavourite },
  ]);
  // The request shows its own failure.
  await act?.().catch(() => {});
}
