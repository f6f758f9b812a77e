import { View } from 'react-native';
import { SettingList, type SettingGroup } from '#/common/list/SettingList';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useDevice } from '#/core/home/useDevice';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { push, type ParamsOf } from '#/navigation/goTo';
import { useOnReturn } from '#/navigation/useOnReturn';
import type { HostDetailInfo } from '#/service/host';
import { makeStyles, useTheme } from '#/theme/theme';
import { CarrierPage } from '../../shared/CarrierPage';
import { colors } from '../../shared/colors';
import { GatewayHead } from './GatewayHead';
import { PartnerCard } from './PartnerCard';

const NONE = '--';

/** A gateway: its partners, its networks, and the devices that it knows. */
export default function GatewayScreen({ params: { deviceId, deviceName } }: { params: ParamsOf<'WirelessQelGetewayScreen'> }) {
  const { data, loading, reload } = useLoad((options) => ServiceApi.getHostDetailInfo({ hostId: deviceId }, options), [deviceId], {
    shows: ['networks', 'devices'],
  });
  // A gateway takes its devices and its Wi-Fi by itself.
  useOnReturn(reload);
  return (
    <CarrierPage deviceId={deviceId} deviceName={deviceName || data?.hostName}>
      {data ? <Detail deviceId={deviceId} routeName={deviceName} detail={data} /> : <NotLoaded loading={loading} reload={reload} />}
    </CarrierPage>
  );
}

type Props = { deviceId: string; routeName?: string; detail: HostDetailInfo };

function Detail({ deviceId, routeName, detail }: Props) {
  const t = useText();
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const device = useDevice(deviceId);
  const isSlim = device.pageType === 'qel_gw';
  const name = device.name || routeName || detail.hostName || detail.hostId || NONE;
  const { hostId, threadDetail, wiredNetworkInfo, wirelessNetworkInfo } = detail;
  const waiting = threadDetail?.unSyncDeviceCount ?? 0;
  const count = (number = 0) => t('个', { count: number });

  const openWaiting = () => (waiting > 0 ? push('WirelessQelGatewayWaitSyncList', { deviceId }) : toast(t('no_wait_sync_device')));
  const thread: SettingGroup = {
    title: t('thread_network'),
    rows: [
      {
        title: t('thread_network_owner'),
        value: threadDetail?.wirelessNetInfo?.netName || NONE,
        onPress: () => push('WirelessQelGatewayNetList', { deviceId, deviceName: name }),
      },
      { title: t('thread_ip'), value: threadDetail?.threadIP || NONE },
      {
        title: t('synced_devices'),
        value: count(threadDetail?.syncDeviceCount),
        onPress: () => push('WirelessQelGatewaySyncList', { deviceId }),
      },
      {
        title: t('unsynced_devices'),
        value: count(waiting),
        valueStyle: { color: theme.amberText },
        children: <View style={styles.dot} />,
        onPress: openWaiting,
      },
    ],
  };
  const addresses = ({ localIp, exterIp, mac }: NonNullable<HostDetailInfo['wiredNetworkInfo']> = {}) => [
    { title: t('local_ip'), value: localIp || NONE },
    { title: t('external_ip'), value: exterIp || NONE },
    { title: t('mac'), value: mac || NONE },
  ];
  const wifi = {
    title: t('connected_wifi'),
    value: wirelessNetworkInfo?.wifiInfo || NONE,
    onPress: hostId ? () => push('WirelessQelGatewaySelectWifi', { codeValue: hostId }) : undefined,
  };
  return (
    <SettingList
      groups={[
        <GatewayHead key="head" name={name} detail={detail} isSlim={isSlim} />,
        <PartnerCard key="partner" deviceId={deviceId} detail={detail} />,
        thread,
        { title: t('wired_network_info'), rows: addresses(wiredNetworkInfo) },
        isSlim && { title: t('wireless_network_info'), rows: [wifi, ...addresses(wirelessNetworkInfo)] },
      ]}
    />
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  dot: { width: size(12), height: size(12), borderRadius: size(6), backgroundColor: theme.amberText },
}));
