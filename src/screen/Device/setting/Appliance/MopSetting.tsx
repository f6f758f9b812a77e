import { Text } from 'react-native';
import { mopNum, mopTemp } from '#/device/appliance/robotTables';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { colors } from '../../panel/Appliance/colors';
import { SettingRowsPage } from '../kit/SettingRows';
import { useBaseStation } from './robotRows';

/** How the base station washes the mop. */
export default function MopSetting({ params: { deviceId } }: { params: ParamsOf<'MopSetting'> }) {
  const styles = useStyles();
  const t = useText();
  const { device, source, switchRow, radioRows } = useBaseStation(deviceId);
  const smart = switchRow(
    'base_station_setup_mop_cleaning_setting_smart_mop_cleaning',
    '智能洗拖布',
    '根据清洁环境，动态调节洗拖布时长、水量和温度，保证最佳的拖布清洗效果。',
  );
  return (
    <SettingRowsPage
      device={device}
      source={source}
      groups={[
        { rows: [smart] },
        { title: t('洗拖布水量'), rows: radioRows('super_wash', mopNum) },
        { title: t('洗拖布水温'), rows: radioRows('base_station_setup_mop_water_temperature', mopTemp) },
      ]}
    >
      <Text style={styles.warning}>{t('*请避免接触出水口，可能引起烫伤。')}</Text>
    </SettingRowsPage>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  warning: { paddingHorizontal: size(58), fontSize: size(24), lineHeight: size(34), color: theme.caution },
}));
