import { useState } from 'react';
import { Text, View } from 'react-native';
import { PopupFooter } from '#/common/button/PopupFooter';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { AppIcon } from '#/common/display/AppIcon';
import { chipOf, ChipSection } from '#/common/input/ChipSection';
import { ClearableInput } from '#/common/input/ClearableInput';
import { choose, type Option } from '#/common/overlay/choose';
import { Sheet } from '#/common/overlay/Sheet';
import { show } from '#/common/overlay/show';
import { toast } from '#/common/overlay/toast';
import { useLayerList } from '#/core/home/rooms';
import { useCreation } from '#/core/loading/useCreation';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';

type NewGroup = Pick<DeviceRecord, 'uuid' | 'cDevId'>;

/** Gives the group that the user has made, if any. */
export const createWirelessGroup = () => show<NewGroup>((close) => <CreateWirelessGroupModal onEnd={close} />).answer;

/** The service has told the user of a failure. */
const orNothing = <T,>(request: Promise<T>) => request.catch(() => undefined);

function CreateWirelessGroupModal({ onEnd }: { onEnd: (group?: NewGroup) => void }) {
  const styles = useStyles();
  const t = useText();
  const oneAtATime = useOneAtATime();
  const floors = useLayerList();
  const [name, setName] = useState('');
  const [network, setNetwork] = useState<Option<string>>();
  const [kind, setKind] = useState<Option<string>>();
  const [place, setPlace] = useState<{ floorId: string; roomId?: string }>();
  const create = useCreation(async (options) => {
    const { groupList = [] } = await ServiceApi.getWirelessDevices({}, options);
    return groupList.map((group) => ({ id: group.uuid, name: group.name, answer: group }));
  });

  const floor = floors.find(({ uuid }) => uuid === place?.floorId) ?? floors[0];
  const room = floor?.rooms.find(({ uuid }) => uuid === place?.roomId) ?? floor?.rooms[0];

  /** The one whose value was chosen, so that its name can be shown. */
  async function pick(title: string, options: Option<string>[]) {
    const value = await choose(title, options, { titled: true });
    return options.find((option) => option.value === value);
  }

  async function pickNetwork() {
    const networks = await orNothing(ServiceApi.getNetList());
    if (!networks) return;
    const options = (networks.list ?? []).map(({ netId, name: label = netId }) => ({ label, value: netId }));
    if (options.length === 0) return toast(t('add_network_first'), 'center');
    const chosen = await pick(t('网络归属'), options);
    if (!chosen || chosen.value === network?.value) return;
    setNetwork(chosen);
    // Each network offers kinds of its own.
    setKind(undefined);
  }

  async function pickKind() {
    if (!network) return toast(t('请选择网络归属'), 'center');
    const kinds = await orNothing(ServiceApi.getGroupType4Add({ netId: network.value }));
    if (kinds && !kinds.list?.length) return toast(t('no_data'), 'center');
    if (kinds) setKind((await pick(t('设备组分类'), kinds.list ?? [])) ?? kind);
  }

  async function save() {
    if (name.trim() === '') return toast(t('请输入设备组名称'), 'center');
    if (!network) return toast(t('请选择网络归属'), 'center');
    if (!kind) return toast(t('select_device_group_category'), 'center');
    const form = { netId: network.value, appDeviceTypeId: kind.value, structId: room?.uuid ?? '', deviceName: name };
    let group: NewGroup | undefined;
    const isAdded = await create({ ...form, name }, async (options) => (group = await ServiceApi.addGroupDevice(form, options)));
    if (group) onEnd(group);
    else if (isAdded) toast(t('add_failed'), 'center');
  }

  const footer = <PopupFooter type="double" cancelPress={() => onEnd()} okPress={() => oneAtATime(save)} />;
  return (
    <Sheet titled name={t('设备组信息')} footer={footer}>
      <View style={styles.form}>
        <Text style={styles.label}>{t('设备组名称')}</Text>
        <ClearableInput placeholder={t('请输入设备组名称')} value={name} onChangeText={setName} boxStyle={styles.field} />
        <Selector label={t('网络归属')} value={network?.label} onPress={() => oneAtATime(pickNetwork)} />
        <Selector label={t('设备组分类')} value={kind?.label} onPress={() => oneAtATime(pickKind)} />
        {floor ? (
          <ChipSection
            single
            title={t('选择设备所在的楼层')}
            options={floors.map(chipOf)}
            chosen={[floor.uuid]}
            onPress={(floorId) => setPlace({ floorId })}
          />
        ) : null}
        {floor && room ? (
          <ChipSection
            single
            title={t('选择设备所在的房间')}
            options={floor.rooms.map(chipOf)}
            chosen={[room.uuid]}
            onPress={(roomId) => setPlace({ floorId: floor.uuid, roomId })}
          />
        ) : null}
      </View>
    </Sheet>
  );
}

function Selector({ label, value, onPress }: { label: string; value?: string; onPress: () => void }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  return (
    <>
      <Text style={styles.label}>{label}</Text>
      <Press aria-label={[label, value].join(' ').trim()} style={[styles.field, styles.selector]} onPress={() => onPress()}>
        <Text numberOfLines={1} style={[styles.value, !value && styles.open]}>
          {value ?? t('please_select')}
        </Text>
        <AppIcon name="common_down" size={size(30)} color={theme.listTextRightIcon} />
      </Press>
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({
  form: { paddingHorizontal: size(40) },
  label: { marginBottom: size(16), fontSize: size(28), fontWeight: '500', color: theme.titleTextColor },
  field: {
    minHeight: size(88),
    marginBottom: size(36),
    paddingHorizontal: size(24),
    borderRadius: size(24),
    backgroundColor: theme.dialogInputBg,
  },
  selector: { flexDirection: 'row', alignItems: 'center', gap: size(12) },
  value: { flex: 1, fontSize: size(28), color: theme.inputText },
  open: { color: theme.inputPlaceHolder },
}));
