import { Text, View } from 'react-native';
import { BottomBtnBox } from '#/common/button/PopupFooter';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { SceneIcon } from '#/common/display/icons';
import { Card } from '#/common/list/Card';
import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { emitMsg } from '#/core/events/bus';
import { getDeviceCacheByDeviceId } from '#/core/home/devices';
import { useLayerList, useRoomList } from '#/core/home/rooms';
import { useCreation } from '#/core/loading/useCreation';
import { useForm } from '#/core/loading/useForm';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { useUnsavedChanges } from '#/navigation/useUnsavedChanges';
import { selectRecords } from '#/screen/Pick/selectRecords';
import { makeStyles } from '#/theme/theme';
import { listScenes } from '../editor/form/listScenes';
import { EditorScroll } from '../editor/sections/EditorScroll';
import { assignedDevices, entriesOf, lacksDevices, rowsOf, withDevices, withoutEntry, type Row } from './form';
import { Heading } from './Heading';
import { TemplateSections } from './TemplateSections';
import { roomLabel } from './texts';

async function loadDevices({ detail: { dataKey, funNo } }: Row, homeStructId: string) {
  const devices = await ServiceApi.getSceneTemplateAssignDeviceListDTO({ dataKey, funNo, homeStructId }, { silent: true });
  return devices.map((device) => ({ ...device, uuid: device.deviceId, name: device.deviceName }));
}

/** The user assigns devices to a template, and the service builds the scene. */
export default function TempFormDetailScreen({ params }: { params: ParamsOf<'TempFormDetailScreen'> }) {
  const { tempId, structId = '' } = params;
  const styles = useStyles();
  const t = useText();
  const leave = useLeave(2);
  const room = roomLabel(useLayerList(), structId);
  const rooms = useRoomList();
  const oneAtATime = useOneAtATime();
  const create = useCreation(listScenes);
  const load = async () => (tempId ? ServiceApi.getSceneTemplateDetailDTO({ tempId, homeStructId: structId }) : undefined);
  const { form, loading, reload, change, isEdited } = useForm(load, [tempId, structId]);
  useUnsavedChanges(isEdited);
  if (!tempId) return <CommonEmptyView type="scene" title={t('no_data')} />;
  if (!form) return <NotLoaded loading={loading} reload={reload} />;

  const isAutomatic = Number(form.clientClick ?? params.clientClick) === 0;
  const assign = (row: Row) =>
    void selectRecords({
      showFilter: false,
      showAllSelect: true,
      nullText: t('no_selectable_devices_in_current_room'),
      selectedValue: entriesOf(row, rowsOf(form.dataList)).flatMap(
        ({ entry }) => entry.resultId || entry.conditionId || entry.deviceId || entry.uuid || [],
      ),
      fetchAllData: () => loadDevices(row, structId),
      save: (devices) => change((last) => last && withDevices(last, row, devices)),
    });

  const save = async () => {
    if (lacksDevices(form)) return toast(t('please_select_device'), 'center');
    // A scene needs a room. One that wasn't begun in a room gets that of its first device which has one.
    const ownRooms = assignedDevices(form).map((deviceId) => getDeviceCacheByDeviceId(deviceId)?.roomId);
    const body = { ...form, structId: structId || ownRooms.find(Boolean) || rooms[0]?.uuid || '' };
    const isSaved = await create({ ...body, name: form.tempName }, async (options) =>
      ServiceApi.saveSceneTemplateDetailDTO({ body }, options),
    );
    if (!isSaved) return;
    toast(t('save_success'), 'center');
    emitMsg('scene_saved', { isManual: !isAutomatic });
    leave();
  };

  return (
    <>
      <EditorScroll>
        <Card style={styles.header}>
          <SceneIcon name={form.iconIndex || 'currency'} />
          <View style={styles.words}>
            <Text numberOfLines={2} style={styles.title}>
              {form.tempName || params.title}
            </Text>
            {room ? <Text style={styles.room}>{room}</Text> : null}
          </View>
          <Text style={styles.pill}>{t(isAutomatic ? 'mode_auto' : 'manual')}</Text>
        </Card>
        <Heading title={t('scene_automation_details')} />
        <TemplateSections
          form={form}
          assign={assign}
          remove={(row, position) => change((last) => last && withoutEntry(last, row, position))}
        />
        <View style={styles.foot} />
      </EditorScroll>
      <BottomBtnBox okText={t('add')} okPress={() => oneAtATime(save)} />
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({
  header: { padding: size(30), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  words: { flex: 1, gap: size(6) },
  title: { fontSize: size(32), fontWeight: '500', color: theme.listTextMain },
  room: { fontSize: size(24), color: theme.listTextSub },
  pill: {
    paddingHorizontal: size(20),
    overflow: 'hidden',
    borderRadius: size(22),
    fontSize: size(24),
    lineHeight: size(44),
    color: theme.musicTabSelectText,
    backgroundColor: theme.musicTabSelectedBg,
  },
  foot: { height: size(120) },
}));
