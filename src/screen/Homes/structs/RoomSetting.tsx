import { SettingList } from '#/common/list/SettingList';
import { pickerShow } from '#/common/overlay/picker';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { useOpenRoom } from '#/screen/Room/shared/useOpenRoom';
import { askName } from '../names';
import { BLOCKING } from '../requests';
import { BackgroundCard } from './BackgroundCard';

/** One room of the current home. Each change is saved at once. */
export default function RoomSetting({ params: { roomId } }: { params: ParamsOf<'RoomSetting'> }) {
  const t = useText();
  useOpenRoom(roomId);
  const config = useLoad((options) => ServiceApi.getRoomConfigDTO({ roomId }, options), [roomId], { shows: 'rooms' });
  if (!config.data) return <NotLoaded {...config} />;
  const { roomName, canEdit, propertyName, properties = {}, bgUrl, bgIndex } = config.data;

  async function rename(name: string) {
    if (!(await isAccepted(ServiceApi.modifyStructName({ structId: roomId, name }, BLOCKING)))) return;
    toast(t('modify_success_tip'), 'center');
    config.update((before) => ({ ...before, roomName: name }));
  }

  async function setProperty(position = 0) {
    const [propertyId = '', name] = Object.entries(properties)[position] ?? [];
    if (await isAccepted(ServiceApi.modifyStructProperty({ structId: roomId, propertyId }, BLOCKING)))
      config.update((before) => ({ ...before, propertyName: name }));
  }

  function pickProperty() {
    const names = Object.values(properties);
    if (names.length === 0) return;
    void pickerShow(t('combined_select_room_type'), [propertyName], names, undefined, (_entries, confirmed, [position]) => {
      if (confirmed) void setProperty(position);
    });
  }

  const editName = () => (canEdit ? askName('room', roomName, rename) : toast(t('room_info_not_edit')));
  return (
    <SettingList
      groups={[
        { rows: [{ title: t('room_name'), value: roomName, onPress: editName }] },
        { rows: [{ title: t('combined_room_type'), value: propertyName, onPress: pickProperty }] },
        <BackgroundCard
          key="background"
          bgUrl={bgUrl}
          bgIndex={bgIndex || 'balcony'}
          onPress={() => goTo('RoomBackground', { roomId, bgIndex, bgUrl })}
        />,
      ]}
    />
  );
}
