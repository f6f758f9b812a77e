import { useState } from 'react';
import { TabBar } from '#/common/page/TabBar';
import { useLayerList } from '#/core/home/rooms';
import { useText } from '#/locales/text';
import { useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { UnitType, type MainPageUnit } from '#/service/main';
import type { FloorRecord } from '#/service/records';
import { UnitPicker } from './UnitPicker';

const roomsOf = (floor: FloorRecord | undefined) =>
  (floor?.rooms ?? []).map((unit): MainPageUnit => ({ type: UnitType.room, uuid: unit.uuid, unit }));

export default function HomePageRoomSelectScreen({ params }: { params: ParamsOf<'HomePageRoomSelectScreen'> }) {
  const t = useText();
  const answer = useAnswer<'HomePageRoomSelectScreen'>();
  const floors = useLayerList();
  const [floorId, setFloorId] = useState<string>();
  const index = Math.max(
    0,
    floors.findIndex(({ uuid }) => uuid === floorId),
  );
  const tabs = <TabBar names={floors.map(({ name }) => name)} index={index} onIndex={(next) => setFloorId(floors[next]?.uuid)} />;
  return (
    <UnitPicker
      ticked={params.selectedValue}
      onChoose={answer}
      title={t('select_room')}
      units={floors.flatMap(roomsOf)}
      shown={roomsOf(floors[index])}
      tabs={floors.length > 0 && tabs}
    />
  );
}
