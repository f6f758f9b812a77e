import { SettingCard } from '#/common/list/SettingList';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import type { StructProperty } from '#/service/room';
import { FormPage } from '../FormPage';
import { askName } from '../names';
import { useManagedHomeId } from '../requests';
import { BackgroundCard } from './BackgroundCard';
import { ALL_ROOMS } from './kinds';
import { PropertyChips } from './PropertyChips';
import { useStructEditor } from './useStructEditor';

export default function AddRoomScreen({ params }: { params: ParamsOf<'AddRoomScreen'> }) {
  const t = useText();
  const homeId = useManagedHomeId(params);
  const { roomId = '' } = params;
  const { loaded, draft, change, save } = useStructEditor({
    homeId,
    structId: roomId,
    loadList: (options) => ServiceApi.getRoomManageList({ homeId, layerId: ALL_ROOMS }, options),
  });
  useHeader({ title: params.title || t(roomId ? 'combined_edit_room' : 'combined_add_room') });
  if (!draft) return <NotLoaded {...loaded} />;

  const { structName = '', bgIndex = '', bgImgPath = '', structPropertyId } = draft;

  async function finish() {
    if (!structName) return toast(t('please_enter_room_name'), 'center');
    await save(({ parentId, ...room }, options) =>
      ServiceApi.addOrUpdateRoom(
        {
          structName: room.structName ?? '',
          homeId,
          // An existing room keeps its own floor, whichever list it was opened from.
          parentId: parentId || params.parentId || ALL_ROOMS,
          structId: room.structId ?? '',
          structPropertyId: room.structPropertyId ?? '',
          bgImgPath: room.bgImgPath ?? '',
          bgIndex: (!room.bgImgPath && room.bgIndex) || '',
        },
        options,
      ),
    );
  }

  const chooseProperty = (property: StructProperty) =>
    change({
      structPropertyId: property.id,
      bgIndex: (!bgImgPath && property.bgIndex) || bgIndex,
      structName: roomId ? structName : property.name,
    });

  async function chooseBackground() {
    const chosen = await askScreen('RoomBackground', { roomId, homeId, bgIndex, bgUrl: bgImgPath });
    if (chosen) change({ bgIndex: chosen.bgIndex ?? '', bgImgPath: chosen.bgUrl ?? '' });
  }

  const rename = () => askName('room', structName, (name) => change({ structName: name }));
  return (
    <FormPage onOk={finish}>
      <SettingCard rows={[{ title: t('room_name'), value: structName || t('please_select'), onPress: rename }]} />
      <PropertyChips kind="room" label={t('combined_room_type')} chosenId={structPropertyId} onChoose={chooseProperty} />
      <BackgroundCard bgUrl={bgImgPath} bgIndex={bgIndex} onPress={() => void chooseBackground()} />
    </FormPage>
  );
}
