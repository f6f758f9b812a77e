import { SettingList } from '#/common/list/SettingList';
import { useLayerList } from '#/core/home/rooms';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { setRoomScreenShowBgSource, useRoomScreenShowBgSource } from './settings';

export default function RoomScreenSetting() {
  const t = useText();
  const hasMultipleFloors = useLayerList().length > 1;
  const showsPictures = useRoomScreenShowBgSource();
  return (
    <SettingList
      groups={[
        { rows: [{ title: t(hasMultipleFloors ? 'combined_manage_floor' : 'combined_manage_room'), onPress: () => goTo('FloorManagementScreen', {}) }] },
        { rows: [{ title: t('show_category_background_image'), toggle: { value: showsPictures, onChange: setRoomScreenShowBgSource } }] },
      ]}
    />
  );
}
