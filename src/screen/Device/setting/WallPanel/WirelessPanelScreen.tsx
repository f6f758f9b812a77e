import { Text, View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { SettingList } from '#/common/list/SettingList';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useDevice } from '#/core/home/useDevice';
import { useLoad, type LoadOptions } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { keyGridOf, oneKey } from '#/device/wallPanel/keyGrids';
import { buttonOf, isBindable, keyOrderOf, RELAY_PROPERTY, resolveRelays } from '#/device/wallPanel/relays';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useOnReturn } from '#/navigation/useOnReturn';
import { CarrierPage } from '#/screen/Wireless/shared/CarrierPage';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { SceneGrid } from '../../page/scenes/SceneGrid';
import { colors } from '../../panel/WallPanel/colors';
import { KeysNotLoaded } from '../../panel/WallPanel/KeysNotLoaded';
import { DeviceUnit } from '../../tile/DeviceUnit';
import { KeyGrid } from './KeyGrid';
import { relayActions } from './relayActions';
import { RelayCard } from './RelayCard';
import { useChildDevices } from './useChildDevices';

const loadKeyOrder = async (deviceId: string, options: LoadOptions) =>
  keyOrderOf((await ServiceApi.getDeviceDetail({ deviceId }, { ...options, loading: false })).panelMap);

/** A wireless panel: its keys, its relays, and which key works which relay. */
export default function WirelessPanelScreen({ params: { deviceId, deviceName } }: { params: ParamsOf<'WirelessPanelScreen'> }) {
  const styles = useStyles();
  const t = useText();
  const panel = useDevice(deviceId);
  const panelName = panel.name ?? deviceName;
  const order = useLoad((options) => loadKeyOrder(deviceId, options), [deviceId], { shows: ['devices', 'settings'] });
  useOnReturn(order.reloadSilently);
  const children = useChildDevices(deviceId);
  const { buttons, relays } = resolveRelays(children.data ?? [], order.data ?? []);

  function onWritten(buttonId: string, eid: string) {
    // The confirmed binding shows even if the reload fails.
    children.update((all) =>
      all.map((child) => (child.uuid === buttonId ? { ...child, properties: { ...child.properties, [RELAY_PROPERTY]: eid } } : child)),
    );
    children.reload();
  }
  const { pressChip, bindRelay, unbindRelay } = relayActions({ buttons, relays, onWritten });

  function retry() {
    order.reload();
    children.reload();
  }

  function keys() {
    if (!order.data || !children.data) return <KeysNotLoaded loading={order.loading || children.loading} reload={retry} />;
    if (buttons.length + relays.length === 0) return <CommonEmptyView type="device" title={t('no_device')} />;
    const onChipPress = relays.some(isBindable) ? pressChip : undefined;
    return <KeyGrid layout={keyGridOf(panel.pageType)} buttons={buttons} panelName={panelName} onChipPress={onChipPress} />;
  }

  const front = (
    <View>
      <Status panel={panel} />
      {keys()}
    </View>
  );
  const relaySection = order.data !== undefined && relays.length > 0 && (
    <View>
      <Text role="heading" style={styles.heading}>
        {t('relay')}
      </Text>
      <SceneGrid columns={2}>
        {relays.map((relay) =>
          isBindable(relay) ? (
            <RelayCard
              key={relay.uuid}
              relay={relay}
              panelName={panelName}
              isBound={!!buttonOf(buttons, relay)}
              onBind={() => void bindRelay(relay)}
              onUnbind={() => void unbindRelay(relay)}
            />
          ) : (
            <DeviceUnit key={relay.uuid} device={relay} />
          ),
        )}
      </SceneGrid>
    </View>
  );
  return (
    <CarrierPage deviceId={deviceId} deviceName={deviceName}>
      <SettingList groups={[front, relaySection]} />
    </CarrierPage>
  );
}

function Status({ panel: { name, pageType, online } }: { panel: Partial<DeviceRecord> }) {
  const styles = useStyles();
  const t = useText();
  return (
    <View style={styles.status}>
      <CommonImage name={(keyGridOf(pageType) ?? oneKey).picture} style={styles.picture} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <View style={styles.state}>
          <View style={[styles.dot, online && styles.online]} />
          <Text style={styles.stateText}>{t(online ? 'device_online' : 'device_offline')}</Text>
        </View>
      </View>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  heading: { marginTop: size(50), marginBottom: size(20), marginHorizontal: size(58), fontSize: size(28), color: theme.title },
  status: { marginVertical: size(16), marginHorizontal: size(28), flexDirection: 'row', alignItems: 'center', gap: size(12) },
  picture: { width: size(140), height: size(140) },
  words: { flex: 1, gap: size(8) },
  name: { fontSize: size(32), fontWeight: '500', color: theme.listTextMain },
  state: { flexDirection: 'row', alignItems: 'center', gap: size(10) },
  dot: { width: size(14), height: size(14), borderRadius: size(7), backgroundColor: theme.offlineDot },
  online: { backgroundColor: theme.onlineDot },
  stateText: { fontSize: size(24), color: theme.listTextSub },
}));
