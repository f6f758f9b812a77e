import { useState } from 'react';
import { SettingList } from '#/common/list/SettingList';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { useLayerList } from '#/core/home/rooms';
import { useText } from '#/locales/text';
import { useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import type { FloorRecord } from '#/service/records';
import { IdsTick } from './IdsTick';

const roomIdsOf = ({ rooms }: FloorRecord) => rooms.map(({ uuid }) => uuid);

/** Asks for the rooms of a light template or a capture. */
export default function LightRoomSelect({ params }: { params: ParamsOf<'LightRoomSelect'> }) {
  const t = useText();
  const floors = useLayerList();
  const answer = useAnswer<'LightRoomSelect'>();
  const [chosen, onChange] = useState([params.structId]);
  const all = floors.flatMap(roomIdsOf);

  function save() {
    const roomIds = all.filter((id) => chosen.includes(id)).join(',');
    if (roomIds) void answer(roomIds);
    else toast(t('please_select_room'));
  }

  const ticks = { chosen, onChange };
  return (
    <BasePage headerTitle={t('combined_room_select')} headerRight={[{ text: t('ok1'), onPress: save }]}>
      <SettingList
        groups={[
          { rows: [<IdsTick key="all" name={t('select_all')} ids={all} {...ticks} />] },
          ...floors.map((floor) => ({
            rows: [
              <IdsTick key={floor.uuid} name={floor.name} ids={roomIdsOf(floor)} {...ticks} />,
              ...floor.rooms.map(({ uuid, name }) => <IdsTick key={uuid} indented name={name} ids={[uuid]} {...ticks} />),
            ],
          })),
        ]}
      />
    </BasePage>
  );
}
