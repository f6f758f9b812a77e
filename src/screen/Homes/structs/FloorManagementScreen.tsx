import { SettingCard } from '#/common/list/SettingList';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { useManagedHomeId } from '../requests';
import { ALL_ROOMS } from './kinds';
import { StructList } from './StructList';

export default function FloorManagementScreen({ params }: { params: ParamsOf<'FloorManagementScreen'> }) {
  const t = useText();
  const homeId = useManagedHomeId(params);
  const openRooms = (layerId: string) => goTo('RoomManagementScreen', { homeId, layerId });
  return (
    <StructList
      kind="floor"
      homeId={homeId}
      load={(options) => ServiceApi.getLayerManageList({ homeId }, options)}
      header={<SettingCard rows={[{ title: t('all'), onPress: () => openRooms(ALL_ROOMS) }]} />}
      addLabel={t('add_floors')}
      deleteQuestion={`${t('confirm_delete_floor')}？`}
      onOpen={openRooms}
      onEdit={(floorId) => goTo('AddFloorScreen', { homeId, floorId })}
    />
  );
}
