import { useState } from 'react';
import { LabeledInput } from '#/common/input/LabeledInput';
import { Card } from '#/common/list/Card';
import { SettingList } from '#/common/list/SettingList';
import { pickPositions } from '#/common/overlay/pickPositions';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { checkParseInt } from '#/core/format/check';
import type { IntercomDevice, IntercomScene } from '#/core/lan/intercom/records';
import { getRoomName } from '#/core/lan/intercom/rooms';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { retyped } from '#/device/intercomAdding';
import { textNow, useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import { useLeave } from '#/navigation/useLeave';
import { useUnsavedDraft } from '#/navigation/useUnsavedDraft';
import { SceneIcon } from './EntryIcon';
import { isFavourite, saveDevice, saveScene, usePanelLists, usePanelWork, type PanelLists } from './panelLists';

const MAX_FAVOURITES = 6;
const SCENES = 1;

/** One device or scene of the panel. */
export default function Edit({ params: { deviceId, id, ...params } }: { params: ParamsOf<'Edit'> }) {
  const ofScenes = checkParseInt(params.type) === SCENES;
  const lists = usePanelLists(deviceId);
  const { data } = lists;
  const scene = ofScenes ? data?.scenes.find((each) => String(each.id) === id) : undefined;
  const device = ofScenes ? undefined : data?.devices.find((each) => String(each.deviceId) === id);
  // Deleted meanwhile, it would come back with a save.
  if (!data || !(scene ?? device)) return <NotLoaded {...lists} />;
  return <Form deviceId={deviceId} lists={data} scene={scene} device={device} />;
}

type Props = { deviceId: string; lists: PanelLists; scene?: IntercomScene; device?: IntercomDevice };

function Form({ deviceId, lists, scene, device }: Props) {
  const t = useText();
  const leave = useLeave();
  const work = usePanelWork();
  const [before] = useState<IntercomDevice & IntercomScene>(scene ?? device ?? {});
  const [entry, setEntry] = useState(before);
  useUnsavedDraft(entry);
  const change = (part: IntercomDevice & IntercomScene) => setEntry((now) => ({ ...now, ...part }));

  const mapKey = device && lists.maps?.find(({ akuvoxKey }) => akuvoxKey.split('|').includes(String(device.deviceId)))?.mapKey;
  const source = useLoad(async () => (mapKey ? ServiceApi.getDeviceDetail({ deviceId: mapKey }) : undefined), [mapKey]);
  // While its device is unknown an entry keeps its kind: an air conditioner must not become a lamp.
  const standsForKnown = lists.maps !== undefined && (!mapKey || source.data !== undefined);
  const roomId = String((device ? entry.location : entry.room_id?.[0]) ?? '');

  async function pickRoom() {
    const names = lists.rooms.map(({ name }) => name ?? '');
    const rows = await pickPositions(t('select_room'), [lists.rooms.findIndex(({ id }) => String(id) === roomId)], [names]);
    const room = rows && lists.rooms[rows[0]!];
    if (room) change(device ? { location: String(room.id), room: room.name } : { room_id: [String(room.id)] });
  }

  async function pickIcon() {
    const imgId = await askScreen('SelectIcon', { imgId: checkParseInt(entry.imgId) });
    if (imgId !== undefined) change({ imgId });
  }

  function save() {
    const favourites = [...lists.devices, ...lists.scenes].filter(isFavourite);
    if (scene && !entry.name?.trim()) toast(t('enter_scene_name'));
    else if (isFavourite(entry) && !isFavourite(before) && favourites.length >= MAX_FAVOURITES) toast(t('collect_tip'));
    else
      work(
        () =>
          scene
            ? saveScene(deviceId, { opened: before, edited: entry })
            : saveDevice(deviceId, { opened: before, edited: standsForKnown ? retyped(entry, source.data, textNow) : entry }),
        leave,
      );
  }
  useHeader({ onRight: save });

  const groups = [
    <Card key="name">
      <LabeledInput
        label={t(scene ? 'combined_scene_name' : 'device_name')}
        placeholder={t(scene ? 'enter_scene_name' : 'enter_device_name')}
        value={entry.name ?? ''}
        maxLength={50}
        onChangeText={(name) => change({ name })}
      />
    </Card>,
    {
      rows: [
        (device || lists.isNewPatch) && { title: t('room_from'), value: getRoomName(lists.rooms, roomId), onPress: () => void pickRoom() },
        scene && {
          title: t('scene_icon'),
          value: entry.imgId === undefined || entry.imgId === '' ? t('combined_please_select_icon') : undefined,
          children: entry.imgId === undefined || entry.imgId === '' ? undefined : <SceneIcon imgId={entry.imgId} />,
          onPress: () => void pickIcon(),
        },
        {
          title: t('favorite_or_not'),
          toggle: { value: isFavourite(entry), onChange: (on: boolean) => change({ favorite: on ? 1 : 0 }) },
        },
      ],
    },
  ];
  return <SettingList groups={groups} />;
}
