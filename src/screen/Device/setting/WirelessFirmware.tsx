import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { CommonImage } from '#/common/display/CommonImage';
import { Sheet } from '#/common/overlay/Sheet';
import { show } from '#/common/overlay/show';
import { toast } from '#/common/overlay/toast';
import { isFirmwareAddress } from '#/core/bluetooth/upgrade';
import { isEditRefused } from '#/core/home/rights';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow, useText, type TextKey } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { checkBleAndOpen } from '#/screen/Wireless/shared/checkBleAndOpen';
import type { DeviceConfigInfo } from '#/service/device';
import type { FirmwareInfo } from '#/service/wireless';
import { makeStyles } from '#/theme/theme';

type Method = 'network' | 'bluetooth' | 'gateway';

const labels = { network: 'network_upgrade', bluetooth: 'bluetooth_upgrade', gateway: 'gateway_upgrade' } satisfies Record<Method, TextKey>;

async function upgradeOverBluetooth(deviceId: string, { sn, verName }: DeviceConfigInfo, versionInfo: FirmwareInfo) {
  if (!(await checkBleAndOpen())) return;
  // A device takes firmware only after a restart, for which the next screen waits.
  ServiceApi.configProperty({ deviceId, body: { b_restart: 'true' } }).catch(() => {});
  goTo('WirelessUpdateScreen', { deviceId, oldVer: verName, versionInfo, sn });
}

/** Offers the newest firmware, if there is any, and begins the upgrade in the way that the user chooses. */
export async function offerFirmware(deviceId: string, info: DeviceConfigInfo, isGateway: boolean) {
  if (!info.hasNewVer) return toast(textNow('no_new_version'), 'center');
  if (isEditRefused()) return undefined;
  const newest: FirmwareInfo | undefined = await (
    isGateway
      ? ServiceApi.getHostLastNewVerInfo({ deviceId }, { loading: true })
      : ServiceApi.getLastNewVerInfo({ deviceId }, { loading: true })
  ).catch(() => undefined);
  if (!newest) return undefined;
  const { verName = '', downUrl = '', canUpdateByHost } = newest;
  const methods: Method[] = isGateway ? ['network'] : canUpdateByHost ? ['bluetooth', 'gateway'] : ['bluetooth'];
  const method = await show<Method>((close) => <FirmwareSheet version={verName} methods={methods} onAnswer={close} />).answer;
  if (method === 'network') return goTo('HostUpdateScreen', { deviceId, upgradeVer: verName });
  if (method === 'bluetooth') return upgradeOverBluetooth(deviceId, info, newest);
  if (method !== 'gateway') return undefined;
  if (!isFirmwareAddress(downUrl)) return toast(textNow('update_failed'), 'center');
  await isAccepted(ServiceApi.startOTA({ deviceId, targetVer: verName, url: downUrl }));
}

function FirmwareSheet({ version, methods, onAnswer }: { version: string; methods: Method[]; onAnswer: (method?: Method) => void }) {
  const styles = useStyles();
  const t = useText();
  const footer = (
    <View style={styles.buttons}>
      <Button small kind="quiet" label={t('cancel')} style={styles.button} onPress={() => onAnswer()} />
      {methods.map((method) => (
        <Button key={method} small label={t(labels[method])} style={styles.button} onPress={() => onAnswer(method)} />
      ))}
    </View>
  );
  return (
    <Sheet name={t('发现更新')} height={550} footer={footer}>
      <View style={styles.body}>
        <CommonImage name="wireless/download_dark" style={styles.picture} />
        <Text style={styles.version}>{version}</Text>
        <Text style={styles.found}>{t('发现更新')}</Text>
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: size(14) },
  picture: { width: size(200), height: size(200) },
  version: { fontSize: size(34), fontWeight: '500', color: theme.dialogTitleColor },
  found: { fontSize: size(26), color: theme.subTitleTextColor },
  buttons: { paddingHorizontal: size(28), paddingBottom: size(30), flexDirection: 'row', gap: size(16) },
  button: { flex: 1, minWidth: 0, paddingHorizontal: size(8) },
}));
