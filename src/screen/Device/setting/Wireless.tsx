import { confirm } from '#/common/overlay/confirm';
import { Loading } from '#/common/overlay/Loading';
import { toast } from '#/common/overlay/toast';
import { sleep } from '#/core/format/check';
import { changeDeviceConfig } from '#/core/home/deviceConfig';
import { getDeviceCacheByDeviceId } from '#/core/home/devices';
import { isEditRefused } from '#/core/home/rights';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText, type TextKey } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useHasRoute } from '#/navigation/useHasRoute';
import { openDeviceDetail } from '#/screen/Device/tile/openDevice';
import { selectRecords } from '#/screen/Pick/selectRecords';
import { useSettings } from './context';
import { isAccepted } from '#/core/request/accepted';
import type { Row } from './kit/rows';
import { SettingRows } from './kit/SettingRows';
import { offerFirmware } from './WirelessFirmware';

const REAL = 1;
const GROUP = 3;
const COMBINED_CHILD = 7;

/** How long a gateway takes to show what it was handed. */
const SYNC_MS = 3000;

/** What a device of the wireless network has in addition to its kind's section. */
export function Wireless() {
  const t = useText();
  const { device, configInfo: loaded, refresh } = useSettings();
  const configInfo = loaded ?? { uuid: device.uuid };
  const { uuid: deviceId, cDevId } = device;
  const kind = Number(device.instanceType);
  // The second window has none of these screens.
  const canOpenGroups = useHasRoute()('WirelessGroupSelectScreen');

  const isGateway = device.wirelessCategoryId === 'gateway';
  const serial = { title: t('设备序列号'), value: configInfo.sn };
  const firmware = {
    title: t('固件版本'),
    value: configInfo.verName,
    badge: configInfo.hasNewVer,
    onPress: canOpenGroups ? () => void offerFirmware(deviceId, configInfo, isGateway) : undefined,
  };
  if (isGateway) return <SettingRows device={device} groups={[{ rows: [serial, firmware] }]} />;

  const parent = getDeviceCacheByDeviceId(configInfo.parentDeviceId);
  // Nothing is amiss until the service has answered. Its answer may leave out a 0.
  const isSynced = !loaded || !!loaded.gatewaySyncStatus;

  async function sync() {
    if (isEditRefused()) return;
    const overlay = Loading.show();
    let isDone = await isAccepted(ServiceApi.syncDeviceToGateWay({ deviceId }));
    if (isDone) {
      await sleep(SYNC_MS);
      const fresh = await ServiceApi.getDeviceConfig({ deviceId }).catch(() => undefined);
      isDone = !!fresh?.gatewaySyncStatus;
      refresh();
    }
    overlay.close();
    toast(t(isDone ? 'sync_successful' : 'sync_failed'), 'center');
  }

  /** A command that the user has to agree to, and hears the end of. */
  const command = (question: TextKey, work: () => Promise<boolean>, done: TextKey, failed: TextKey) => async () => {
    if (isEditRefused()) return;
    if (!(await confirm({ title: t('hint'), content: t(question) }))) return;
    const overlay = Loading.show();
    const isDone = await work();
    overlay.close();
    toast(t(isDone ? done : failed), 'center');
  };
  const reset = command('是否重置设备', () => changeDeviceConfig(deviceId, { b_reset: 'true' }), '重置成功', '重置失败');
  const restart = command(
    '是否重启设备',
    () => isAccepted(ServiceApi.configProperty({ deviceId, body: { b_restart: 'true' } })),
    '重启成功',
    '重启失败',
  );

  async function replace() {
    if (isEditRefused()) return;
    const choice = await selectRecords({
      singleSelect: true,
      showFilter: true,
      fetchAllData: async () => (await ServiceApi.getCanReplaceDeviceList({ deviceId })).list,
    });
    const [newDeviceId] = choice?.ids ?? [];
    if (!choice) return;
    if (!newDeviceId) toast(t('请选择设备'));
    else await isAccepted(ServiceApi.replaceDevice({ oldDeviceId: deviceId, newDeviceId }));
  }

  const place: Row[] = [
    serial,
    parent?.lastTag === 0 && { title: t('父设备'), value: parent.name, onPress: () => openDeviceDetail(parent) },
    { title: t('归属网络'), value: configInfo.netName },
    kind === REAL && { title: t('归属网关'), value: configInfo.gatewaySn },
    (kind === REAL || kind === COMBINED_CHILD) && {
      title: t('网关同步状态'),
      value: loaded && t(isSynced ? '已同步' : '未同步'),
      badge: !isSynced,
      arrow: !isSynced,
      onPress: () => void sync(),
    },
    { title: t('thread_ip'), value: configInfo.ip },
    kind === REAL && firmware,
  ];
  const groups: Row =
    canOpenGroups &&
    (kind === GROUP
      ? { title: t('设备管理'), onPress: () => goTo('WirelessGroupSelectScreen', { deviceId, cDevId }) }
      : { title: t('所属设备组'), onPress: () => goTo('WirelessGroupManagerScreen', { deviceId, cDevId }) });
  const actions: Row[] = [
    groups,
    configInfo.canReset && { title: t('重置'), value: t('reset_device'), onPress: () => void reset() },
    configInfo.canRestart && { title: t('重启'), value: t('重启设备'), onPress: () => void restart() },
    configInfo.canFix && { kind: 'command', title: t('定位'), write: { service: () => ServiceApi.fixDevice({ deviceId }) } },
    { title: t('设备更换'), value: t('选择新设备'), onPress: () => void replace() },
    configInfo.canEnableBle && { kind: 'switch', inverse: true, title: t('蓝牙'), write: { config: 'b_ble_disabled' } },
  ];
  return (
    <SettingRows
      device={device}
      groups={[
        { rows: place },
        { rows: [{ title: t('设备属性'), onPress: () => goTo('DevicePropertySetting', { deviceId }) }] },
        { rows: actions },
      ]}
    />
  );
}
