import { useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { BottomModal } from '#/common/overlay/BottomModal';
import { choose } from '#/common/overlay/choose';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { PeriodCalendar } from './PeriodCalendar';
import { dayText, type RunFilter } from './sceneLog';

/** The period and the kind of runs that the scene log shows. */
export function RunFilterRow({ filter, onChange }: { filter: RunFilter; onChange: (part: Partial<RunFilter>) => void }) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const [calendarOpen, setCalendarOpen] = useState(false);
  const { period, capturedOnly } = filter;
  const kindName = (captured: boolean) => t(captured ? 'captured_scene' : 'combined_all_scene');

  async function chooseKind() {
    const options = [false, true].map((value) => ({ label: kindName(value), value }));
    const chosen = await choose(t('select_scene_type'), options, { titled: true });
    if (chosen !== undefined) onChange({ capturedOnly: chosen });
  }

  return (
    <View style={styles.row}>
      <Opener label={period ? period.map(dayText).join('-') : t('select_date')} isSet={!!period} onPress={() => setCalendarOpen(true)} />
      {period ? (
        <Press aria-label={`${t('clear')}: ${t('select_date')}`} hitSlop={size(24)} onPress={() => onChange({ period: undefined })}>
          <CommonImage name="common/clear" style={styles.clear} />
        </Press>
      ) : null}
      <View style={styles.end}>
        <Opener label={kindName(capturedOnly)} isSet={capturedOnly} onPress={chooseKind} />
      </View>
      <BottomModal veiled visible={calendarOpen} name={t('select_date')} contextHeight={640} onClose={() => setCalendarOpen(false)}>
        <PeriodCalendar period={period} onChoose={(chosen) => onChange({ period: chosen })} />
      </BottomModal>
    </View>
  );
}

function Opener({ label, isSet, onPress }: { label: string; isSet: boolean; onPress: () => unknown }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const color = isSet ? theme.categoryRunOn : theme.listTextSub;
  return (
    <Press activeOpacity={0.5} hitSlop={{ top: size(8), bottom: size(8) }} style={styles.opener} onPress={() => onPress()}>
      <Text numberOfLines={1} style={[styles.label, { color }]}>
        {label}
      </Text>
      <AppIcon name="common_down" size={size(32)} color={color} />
    </Press>
  );
}

const useStyles = makeStyles((_, size) => ({
  row: { paddingHorizontal: size(28), flexDirection: 'row', alignItems: 'center', gap: size(16) },
  end: { flexShrink: 1, marginLeft: 'auto' },
  opener: { height: size(72), flexDirection: 'row', alignItems: 'center', gap: size(4) },
  label: { flexShrink: 1, fontSize: size(26), fontVariant: ['tabular-nums'] },
  clear: { width: size(36), height: size(36) },
}));
