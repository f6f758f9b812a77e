import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { checkParseInt } from '#/core/format/check';
import { getDeviceFunValidValsArray } from '#/device/funs';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { PanelCard } from '../../kit/PanelCard';
import { Fold, PanelColumn } from '../../kit/PanelColumn';
import { StagePicture } from '../../kit/StagePicture';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { colors } from '../colors';

const modes = [
  { value: 0, text: '关闭喷雾', icon: 'mist_close' },
  { value: 1, text: '连续喷雾', icon: 'mist_continuous' },
  { value: 2, text: '间隔喷雾', icon: 'mist_interval' },
] as const;

/** The pump's oil lasts so many hours. */
const OIL_HOURS = 800;

export default function WaterMist() {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const t = useText();
  const { device, values, write } = usePanelDevice();
  const current = checkParseInt(values.switch);
  const named = getDeviceFunValidValsArray(device, 'switch').map(({ value }) => value);
  const offered = modes.filter(({ value }) => named.includes(String(value)));
  const state = offered.find(({ value }) => value === current);
  const hours = checkParseInt(values.total_used_time);
  const due = hours >= OIL_HOURS;
  return (
    <PanelColumn>
      <StagePicture
        name={current === 1 || current === 2 ? 'panel/water-mist/device_on_dark' : 'panel/water-mist/device_off_dark'}
        width={360}
        style={styles.picture}
      />
      <Text numberOfLines={1} style={styles.state}>
        {state && t(state.text)}
      </Text>
      <Fold />
      <View style={styles.hint}>
        <Text style={styles.warning}>{t('入冬前请切断水源，拔出水管，避免水结冰损坏水泵')}</Text>
      </View>
      {offered.length > 0 ? (
        <PanelCard role="radiogroup" style={styles.modes}>
          {offered.map(({ value, text, icon }) => (
            <Press
              key={value}
              role="radio"
              aria-checked={value === current}
              style={styles.mode}
              onPress={() => write([{ funNo: 'switch', value }])}
            >
              <View style={[styles.disc, value === current && styles.chosen]}>
                <AppIcon name={icon} size={size(56)} color={value === current ? theme.white : theme.mistGlyph} />
              </View>
              <Text style={styles.label}>{t(text)}</Text>
            </Press>
          ))}
        </PanelCard>
      ) : null}
      <PanelCard style={styles.hours}>
        <Text style={styles.used}>{due ? t('您已累计使用超过800小时') : t('您已累计使用小时', { count: hours })}</Text>
        <Text style={[styles.oil, due && styles.due]}>
          {due ? t('请及时更换水泵的机油') : t('建议继续使用小时后更换水泵的机油。', { count: OIL_HOURS - hours })}
        </Text>
      </PanelCard>
    </PanelColumn>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  picture: { marginTop: size(50), marginBottom: size(20) },
  state: { minHeight: size(40), maxWidth: size(600), fontSize: size(30), fontWeight: '500', color: theme.categoryRunOn },
  hint: {
    width: size(694),
    maxWidth: '100%',
    marginVertical: size(30),
    paddingVertical: size(20),
    paddingHorizontal: size(30),
    borderRadius: size(20),
    backgroundColor: theme.frostCard,
  },
  warning: { textAlign: 'center', fontSize: size(24), lineHeight: size(34), color: theme.frostInk },
  modes: { flexDirection: 'row', paddingVertical: size(36) },
  mode: { flex: 1, alignItems: 'center', gap: size(18), paddingHorizontal: size(6) },
  disc: {
    width: size(110),
    height: size(110),
    borderRadius: size(55),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.mistDisc,
  },
  chosen: { backgroundColor: theme.logo },
  label: { textAlign: 'center', fontSize: size(26), color: theme.textDefault },
  hours: { gap: size(12), paddingVertical: size(36) },
  used: { fontSize: size(30), fontWeight: '500', fontVariant: ['tabular-nums'], color: theme.textDefault },
  oil: { fontSize: size(26), fontVariant: ['tabular-nums'], color: theme.listTextRight },
  due: { color: theme.amberText },
}));
