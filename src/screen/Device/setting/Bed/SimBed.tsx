import { checkParseInt } from '#/core/format/check';
import { adminOnly } from '#/core/home/rights';
import { useFun } from '#/core/home/useFun';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useHasRoute } from '#/navigation/useHasRoute';
import { checkBleAndOpen } from '#/screen/Wireless/shared/checkBleAndOpen';
import { useSettings } from '../context';
import { SettingRows } from '../kit/SettingRows';

const LONG = 1;

export default function SimBed() {
  const t = useText();
  const { device } = useSettings();
  const { value } = useFun(device, 'connect_mode');
  const canFind = useHasRoute()('FindDsmBlueScreen');
  const options = [
    { label: t('sim_bed_short_connection'), value: '0' },
    { label: t('sim_bed_long_connection'), value: '1' },
  ];

  /** The bed joins a Wi-Fi network over Bluetooth. */
  async function setUpWifi() {
    if (await checkBleAndOpen()) goTo('FindDsmBlueScreen', { configType: 'wifi' });
  }

  const rows = [
    {
      kind: 'choice',
      as: 'sheet',
      title: t('sim_bed_connection_status'),
      options,
      current: checkParseInt(value, LONG),
      write: { fun: 'connect_mode', hold: false, forAdmins: true },
    },
    canFind && { title: t('dsm_wifi_config'), onPress: adminOnly(setUpWifi) },
  ] as const;
  return <SettingRows device={device} groups={[{ rows }]} />;
}
