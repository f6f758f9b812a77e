import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { useManagedHomeId } from '../requests';
import { ALL_ROOMS } from './kinds';
import { StructList } from './StructList';

export default function RoomManagementScreen({ params }: { params: ParamsOf<'RoomManagementScreen'> }) {
  const t = useText();
  const homeId = useManagedHomeId(params);
  const layerId = params.layerId || ALL_ROOMS;
  return (
    <StructList
      kind="room"
      homeId={homeId}
      layerId={layerId}
      load={(options) => ServiceApi.getRoomManageList({ homeId, layerId }, options)}
      addLabel={t('combined_add_room')}
      deleteQuestion={t('combined_confirm_deleting_this_room')}
      onEdit={(roomId) => goTo('AddRoomScreen', { homeId, roomId, parentId: layerId })}
    />
  );
}
