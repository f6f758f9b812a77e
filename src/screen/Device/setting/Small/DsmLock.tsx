import { RowButton } from '#/common/button/RowButton';
import { confirm } from '#/common/overlay/confirm';
import { Loading } from '#/common/overlay/Loading';
import { toast } from '#/common/overlay/toast';
import { changeDeviceConfigWithoutFeedback } from '#/core/home/deviceConfig';
import { adminOnly } from '#/core/home/rights';
import { isAccepted } from '#/core/request/accepted';
import { record, text } from '#/core/request/readers';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import { goTo } from '#/navigation/goTo';
import { useHasRoute } from '#/navigation/useHasRoute';
import { askCode, mayScan } from '#/screen/Wireless/shared/askCode';
import { checkBleAndOpen } from '#/screen/Wireless/shared/checkBleAndOpen';
import { useSettings } from '../context';
import { SettingRows } from '../kit/SettingRows';
import { useProperties } from '../property/kit';
import { nameOf } from '../property/property';

const readPairing = record({ uuid: text }, 'uuid');

function isPairing(code: string) {
  try {
    return !!readPairing(JSON.parse(code))?.uuid;
  } catch {
    return false;
  }
}

/** A lock that reaches the home through a Bluetooth or Wi-Fi module. */
export default function DsmLock() {
  const t = useText();
  const { device } = useSettings();
  const deviceId = device.uuid;
  const { data: properties, reload } = useProperties(deviceId, { retries: true });
  const hasRoute = useHasRoute();
  const canFind = hasRoute('FindDsmBlueScreen');
  const canScan = hasRoute('DsmScanScreen');
  const pairing = properties?.find(({ key }) => key === 'pair_params');
  const help = pairing?.explainContent;

  async function findModule(configType: 'ble' | 'wifi') {
    if (await checkBleAndOpen()) goTo('FindDsmBlueScreen', { configType });
  }

  async function addModule(devSn: string) {
    if (await isAccepted(ServiceApi.syncDsmDeviceToGateway({ deviceId, devSn }))) toast(t('dsm_module_add_success'), 'center');
  }

  async function scanModule(): Promise<void> {
    const scanned = (await mayScan()) ? await askScreen('DsmScanScreen', { hasExtra: true }) : undefined;
    if (scanned?.code) await addModule(scanned.code);
    else if (scanned) await typeModule();
  }

  async function typeModule() {
    const code = await askCode(t('dsm_module_name'), scanModule);
    if (code) await addModule(code);
  }

  async function pair(code: string) {
    if (!isPairing(code)) return;
    const overlay = Loading.show();
    const isPaired = await changeDeviceConfigWithoutFeedback(deviceId, { pair_params: code });
    overlay.close();
    if (isPaired) reload();
    toast(t(isPaired ? 'DevicePropertySetting_modify_success' : 'DevicePropertySetting_modify_fail'), 'center');
  }

  const explain = (content: string) => confirm({ title: t('Dialog_title_help'), content, onlyOneButton: true, cancelText: t('我知道了') });

  async function scanPairing() {
    const scanned = (await mayScan()) ? await askScreen('DsmScanScreen', {}) : undefined;
    if (scanned?.code) await pair(scanned.code);
  }

  return (
    <SettingRows
      device={device}
      groups={[
        { rows: [canFind && { title: t('dsm_key_pair'), onPress: adminOnly(() => findModule('ble')) }] },
        { rows: [canFind && { title: t('dsm_wifi_config'), onPress: adminOnly(() => findModule('wifi')) }] },
        { rows: [canScan && { title: t('dsm_local_add'), onPress: adminOnly(scanModule) }] },
        pairing &&
          canScan && {
            rows: [
              {
                title: nameOf(pairing),
                arrow: false,
                children: <RowButton label={t('pair')} />,
                onHelp: help ? () => void explain(help) : undefined,
                onPress: adminOnly(scanPairing),
              },
            ],
          },
      ]}
    />
  );
}
