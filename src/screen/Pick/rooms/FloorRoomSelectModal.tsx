import { useState } from 'react';
import { chipOf, ChipSection } from '#/common/input/ChipSection';
import { ChipSheet } from '#/common/input/ChipSheet';
import { systemAlert } from '#/common/overlay/confirm';
import { show } from '#/common/overlay/show';
import { toast } from '#/common/overlay/toast';
import { useLayerList } from '#/core/home/rooms';
import { useText } from '#/locales/text';
import { canOpen, pushAndWait } from '#/navigation/goTo';
import { placeOf, startIds, type Place, type PlaceIds, type PlaceQuestion } from './place';

/** A visit to another screen, for which the sheet has to make way. */
type Errand = () => Promise<boolean>;

export async function askPlace(question: PlaceQuestion): Promise<Place | undefined> {
  const answer = await show<Place | Errand>((close) => <FloorRoomSelectModal {...question} onAnswer={close} />, { slot: 'picker' }).answer;
  if (typeof answer !== 'function') return answer;
  return (await answer()) ? askPlace(question) : undefined;
}

const addFloor = () => pushAndWait('AddFloorScreen', {});
const addRoom = (parentId?: string) => pushAndWait('AddRoomScreen', { parentId });

function FloorRoomSelectModal({ defaultValue, canNull, onAnswer }: PlaceQuestion & { onAnswer: (answer: Place | Errand) => void }) {
  const t = useText();
  const floors = useLayerList();
  const [chosen, setChosen] = useState<PlaceIds>();
  const place = placeOf(floors, chosen ?? startIds(floors, defaultValue));
  const floorId = place.selectedLayer?.uuid;
  const roomId = place.selectedRoom?.uuid;

  async function finish() {
    if (roomId) onAnswer(place);
    else if (!canNull) toast(t('请选择房间'));
    else if (await systemAlert({ title: t('确定不分配房间吗') })) onAnswer(place);
  }

  return (
    <ChipSheet name={t('请选择房间')} height={800} onReset={() => setChosen({})} onOK={finish}>
      <ChipSection
        single
        title={t('选择设备所在的楼层')}
        options={floors.map(chipOf)}
        chosen={[floorId]}
        add={canOpen('AddFloorScreen') ? { label: t('add_floors'), onPress: () => onAnswer(addFloor) } : undefined}
        onPress={(id) => setChosen({ selectedLayer: id, selectedRoom: floors.find(({ uuid }) => uuid === id)?.rooms[0]?.uuid })}
      />
      <ChipSection
        single
        title={t('选择设备所在的房间')}
        options={place.selectedLayer?.rooms.map(chipOf) ?? []}
        chosen={[roomId]}
        add={canOpen('AddRoomScreen') ? { label: t('combined_add_room'), onPress: () => onAnswer(() => addRoom(floorId)) } : undefined}
        onPress={(id) => setChosen({ selectedLayer: floorId, selectedRoom: canNull && id === roomId ? undefined : id })}
      />
    </ChipSheet>
  );
}
