import { SettingList } from '#/common/list/SettingList';
import { useLayerList } from '#/core/home/rooms';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { setRoomScreenShowBgSource, useRoomScreenShowBgSource } from './settings';

export default function RoomScreenSetting({ params }: { params: ParamsOf<'RoomScreenSetting'> }) {
  const t = useText();
  const floors = useLayerList();
  // The stored floors are up to date. What the opener said counts only until they have loaded.
  const hasMultipleFloors = floors.length > 0 ? floors.length > 1 : params.hasMultipleFloors === true;
  const showsPictures = useRoomScreenShowBgSource();
  return (
    <SettingList
      groups={[
        {
          rows: [
            {
              title: t(hasMultipleFloors ? 'combined_manage_floor' : 'combined_manage_room'),
              onPress: () => goTo('FloorManagementScreen', {}),
            },
          ],
        },
        { rows: [{ title: t('show_category_background_image'), toggle: { value: showsPictures, onChange: setRoomScreenShowBgSource } }] },
      ]}
    />
  );
}
