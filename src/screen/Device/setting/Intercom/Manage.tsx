import { ScrollView, Text, View } from 'react-native';
import { SwipeRow } from '#/common/list/SwipeRow';
import { askText } from '#/common/overlay/askText';
import { systemAlert } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { PageBody } from '#/common/page/PageBody';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { checkParseInt } from '#/core/format/check';
import { adminOnly } from '#/core/home/rights';
import { useSceneList } from '#/core/home/scenes';
import type { IntercomDevice, IntercomRoom, IntercomScene } from '#/core/lan/intercom/records';
import { getRoomName } from '#/core/lan/intercom/rooms';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import { RowKind, selectRecords } from '#/screen/Pick/selectRecords';
import { makeStyles } from '#/theme/theme';
import { DeviceGlyph, SceneIcon } from './EntryIcon';
import {
  addDevices,
  addScenes,
  isFavourite,
  offeredDevices,
  removeDevice,
  removeRoom,
  removeScene,
  saveRoom,
  usePanelLists,
  usePanelWork,
} from './panelLists';
import { PanelRow } from './PanelRow';

/** What `type` says. */
export const PanelList = { devices: 0, scenes: 1, rooms: 2 } as const;

type Row = {
  key: string;
  name: string;
  icon?: React.ReactNode;
  text?: string;
  favourite?: boolean;
  edit: () => void;
  remove: () => unknown;
};

/** One of the three lists that an intercom panel keeps itself. */
export default function Manage({ params }: { params: ParamsOf<'Manage'> }) {
  const styles = useStyles();
  const t = useText();
  const { deviceId } = params;
  const type = checkParseInt(params.type);
  const lists = usePanelLists(deviceId);
  const work = usePanelWork();
  const { data } = lists;
  const scenes = useSceneList();

  function add() {
    const shared = { showFilter: true, isAkuvox: true };
    if (type === PanelList.rooms) void editRoom();
    else if (type === PanelList.scenes)
      void selectRecords({
        ...shared,
        type: RowKind.scene,
        title: t('select_scene'),
        placeholderText: t('enter_scene_name'),
        notshowCategory: true,
        fetchAllData: async () => scenes,
      }).then((choice) => choice?.rows.length && work(() => addScenes(deviceId, choice.rows)));
    else
      void selectRecords({ ...shared, type: RowKind.device, fetchAllData: () => offeredDevices(deviceId) }).then(
        (choice) => choice?.rows.length && work(() => addDevices(deviceId, choice.rows)),
      );
  }
  useHeader({ onRight: adminOnly(add) });

  async function editRoom(room?: IntercomRoom) {
    const name = await askText({ title: t('room'), value: room?.name, placeholder: t('please_enter_room_name'), required: true });
    if (name !== undefined) work(() => saveRoom(deviceId, name.trim(), room?.id));
  }

  async function remove(removal: () => Promise<unknown>) {
    const agreed = await systemAlert({ title: t('delete'), content: t('del_tip'), okText: t('ok1'), danger: true });
    if (agreed) work(removal);
  }

  const rooms = data?.rooms ?? [];
  const ofDevice = (entry: IntercomDevice): Row => ({
    key: String(entry.deviceId),
    name: entry.name ?? '',
    icon: <DeviceGlyph {...entry} />,
    text: getRoomName(rooms, String(entry.location)),
    favourite: isFavourite(entry),
    edit: () => goTo('Edit', { deviceId, type, id: String(entry.deviceId) }),
    remove: adminOnly(() => remove(() => removeDevice(deviceId, entry))),
  });
  const ofScene = (entry: IntercomScene): Row => ({
    key: String(entry.id),
    name: entry.name ?? '',
    icon: <SceneIcon imgId={entry.imgId} />,
    favourite: isFavourite(entry),
    edit: () => goTo('Edit', { deviceId, type, id: String(entry.id) }),
    remove: adminOnly(() => remove(() => removeScene(deviceId, entry))),
  });
  const ofRoom = (room: IntercomRoom): Row => ({
    key: String(room.id),
    name: room.name ?? '',
    edit: adminOnly(() => editRoom(room)),
    remove: adminOnly(() => (Number(room.isDefault) === 1 ? toast(t('delete_room_tip')) : remove(() => removeRoom(deviceId, room.id)))),
  });

  if (!data) return <NotLoaded {...lists} />;
  const rows = [data.devices.map(ofDevice), data.scenes.map(ofScene), rooms.map(ofRoom)][type] ?? [];
  return (
    <PageBody>
      <PullToRefresh onRefresh={lists.refresh}>
        <ScrollView contentContainerStyle={styles.list}>
          {rows.map(({ key, edit, remove: removeRow, favourite, ...row }) => (
            <SwipeRow
              key={key}
              name={row.name}
              style={styles.card}
              right={[
                { text: t('edit'), type: 'primary', onPress: edit },
                { text: t('delete'), type: 'delete', onPress: () => void removeRow() },
              ]}
            >
              <PanelRow {...row}>{favourite ? <Text style={styles.favourite}>{t('favorite')}</Text> : null}</PanelRow>
            </SwipeRow>
          ))}
          {rows.length === 0 ? <CommonEmptyView type="common" onPicture={adminOnly(add)} /> : <View style={styles.end} />}
        </ScrollView>
      </PullToRefresh>
    </PageBody>
  );
}

const useStyles = makeStyles((theme, size) => ({
  list: { flexGrow: 1, paddingVertical: size(20), paddingHorizontal: size(28) },
  card: { marginBottom: size(20), borderRadius: size(30), backgroundColor: theme.listCard, boxShadow: theme.cardShadow },
  favourite: { fontSize: size(24), color: theme.musicTabSelectText },
  end: { height: size(60) },
}));
