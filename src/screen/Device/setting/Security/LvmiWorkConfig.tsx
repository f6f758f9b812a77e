import { View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { adminOnly } from '#/core/home/rights';
import { useDevice } from '#/core/home/useDevice';
import { useFun } from '#/core/home/useFun';
import { directionNames, WORK_MODE, WorkMode } from '#/device/presence';
import { useText, type TextKey } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useTheme } from '#/theme/theme';
import type { Row } from '../kit/rows';
import { SettingRowsPage } from '../kit/SettingRows';
import { namedChoice } from './namedChoice';

/** What a presence sensor looks out for. */
export default function LvmiWorkConfig({ params }: { params: ParamsOf<'LvmiWorkConfig'> }) {
  const t = useText();
  const { theme, size } = useTheme();
  const device = useDevice(params.deviceId);
  const mode = useFun(device, WORK_MODE);
  const tick = (
    <View role="img" aria-label={t('current')}>
      <AppIcon name="home_select" size={size(40)} color={theme.logo} />
    </View>
  );
  const modeRow = (title: TextKey, value: string): Row => ({
    title: t(title),
    arrow: false,
    children: mode.value === value ? tick : null,
    onPress: adminOnly(() => mode.send(value)),
  });
  const direction = mode.value === WorkMode.positioning && namedChoice(t, 'reset', 'monitor_mode', directionNames);
  const groups = [
    { rows: [modeRow('basic_mode', WorkMode.basic)] },
    { rows: [modeRow('personnel_positioning', WorkMode.positioning), direction] },
    { rows: [modeRow('falling_detection', WorkMode.falls)] },
  ];
  return <SettingRowsPage device={device} groups={groups} />;
}
