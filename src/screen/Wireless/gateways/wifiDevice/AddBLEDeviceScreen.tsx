import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { PopupFooter } from '#/common/button/PopupFooter';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { AppIcon, hasIcon } from '#/common/display/AppIcon';
import { ClearableInput } from '#/common/input/ClearableInput';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { disConnect, removeVQPrefix } from '#/core/bluetooth/BLEUtil';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { makeStyles, useTheme } from '#/theme/theme';
import { askRoom, noRoom } from '../../shared/askRoom';
import { colors } from '../../shared/colors';
import { identify } from '../../shared/identify';

const kindColors: Partial<Record<string, 'kindSwitch' | 'kindLight' | 'kindCurtain' | 'kindClimate'>> = {
  switch: 'kindSwitch',
  light: 'kindLight',
  curtain: 'kindCurtain',
  sensor: 'kindCurtain',
  hvac: 'kindClimate',
};

/** Names a device that has joined, and gives it a room. */
export default function AddBLEDeviceScreen({ params }: { params: ParamsOf<'AddBLEDeviceScreen'> }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme(colors);
  const oneAtATime = useOneAtATime();
  const leave = useLeave();
  const sn = removeVQPrefix(params.sn ?? '');
  const { data: record } = useLoad((options) => ServiceApi.getSNBleInfo({ id: sn }, options), [sn], { retries: true });
  const [name, setName] = useState(params.deviceName ?? '');
  const [room, setRoom] = useState(noRoom);
  useEffect(() => disConnect, []);

  async function save() {
    const isSaved = await ServiceApi.assignStruct({ id: sn, structId: room.structId, deviceName: name }, { loading: true }).then(
      () => true,
      () => false,
    );
    if (!isSaved) return;
    toast(t('add_success'));
    goOn();
  }

  function goOn() {
    if (params.okNavigateTo === 'WirelessDeviceListScreen') goTo('WirelessDeviceListScreen');
    else leave();
  }

  const isNew = params.fromPage === 'add';
  const icon = record?.iconIndex;
  const color = theme[kindColors[record?.wirelessCategoryId ?? ''] ?? 'kindOther'];
  return (
    <BasePage bottomSafe headerTitle={t('设备信息')}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.picture}>
          <AppIcon name={hasIcon(icon) ? icon : 'scene_control_device'} size={size(80)} color={color} />
        </View>
        <Text style={styles.label}>{t('设备信息')}</Text>
        <ClearableInput
          placeholder={t('enter_device_name')}
          enterKeyHint="done"
          value={name}
          onChangeText={setName}
          boxStyle={[styles.card, styles.field]}
        />
        <View style={styles.tiles}>
          <Press style={[styles.card, styles.tile, styles.atStart]} onPress={() => identify(sn)}>
            <AppIcon name="common_location" size={size(48)} color={theme.logo} />
            <Text style={styles.tileLabel}>{t('positioning')}</Text>
          </Press>
          <Press style={[styles.card, styles.tile]} onPress={async () => setRoom((await askRoom(room, true)) ?? room)}>
            <View style={styles.tileHead}>
              <Text style={[styles.tileLabel, styles.grow]}>{t('分配房间')}</Text>
              <AppIcon name="common_next" size={size(30)} color={theme.listTextRightIcon} />
            </View>
            <Text numberOfLines={1} style={styles.room}>
              {room.structName || t('未分配')}
            </Text>
          </Press>
        </View>
      </ScrollView>
      <PopupFooter
        type="double"
        cancelText={t(isNew ? '跳过' : 'cancel')}
        // The search below this screen has ended, and would only lead here again.
        cancelPress={isNew ? goOn : leave}
        okPress={() => oneAtATime(save)}
      />
    </BasePage>
  );
}

const useStyles = makeStyles((theme, size) => ({
  content: { width: '100%', maxWidth: size(750), alignSelf: 'center', paddingHorizontal: size(28), paddingBottom: size(30) },
  card: { borderRadius: size(30), backgroundColor: theme.cardBackground, boxShadow: theme.cardShadow },
  picture: {
    width: size(200),
    height: size(200),
    marginVertical: size(50),
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(100),
    backgroundColor: theme.cardBackground,
  },
  label: { marginHorizontal: size(30), marginBottom: size(16), fontSize: size(28), fontWeight: '500', color: theme.titleTextColor },
  field: { minHeight: size(100), paddingHorizontal: size(30) },
  tiles: { marginTop: size(20), flexDirection: 'row', gap: size(20) },
  tile: { flex: 1, minHeight: size(160), padding: size(30), justifyContent: 'space-between', gap: size(16) },
  atStart: { alignItems: 'flex-start' },
  tileHead: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1 },
  tileLabel: { fontSize: size(28), fontWeight: '500', color: theme.listTextMain },
  room: { fontSize: size(24), color: theme.subTitleTextColor },
}));
