import { useState } from 'react';
import { Text, View } from 'react-native';
import { SvgChart } from '#/common/chart/SvgChart';
import { getHourMinTimeStamp, getMonthDateTimeStamp } from '#/core/format/time';
import { joinWords } from '#/core/format/words';
import { HOUR } from '#/device/presence';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';

type Props = {
  period: 'day' | 'week';
  spans: readonly { start: number; present: number }[];
  /** The history doesn't reach back far enough yet. */
  waiting: boolean;
};

// In design units.
const HEIGHT = 400;
const TOP = 110;

/** A day as a stepped line, high for each hour in which somebody was there; a week as the hours of each day. */
export function PresenceChart({ period, spans, waiting }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const { safeWidth } = useScreenScale();
  const [picked, setPicked] = useState<number>();
  const isDay = period === 'day';
  const labels = spans.map(({ start }) => (isDay ? getHourMinTimeStamp : getMonthDateTimeStamp)(start));
  const values = spans.map(({ present }) => (isDay ? Number(present > 0) : Number((present / HOUR).toFixed(1))));

  if (spans.length === 0) return <View style={styles.box}>{waiting ? null : <Text style={styles.words}>{t('no_data')}</Text>}</View>;

  const describe = (value: number) => (isDay ? t(value ? '检测到有人' : '检测到无人') : joinWords(value, t('hour')));
  const pickedText = picked === undefined ? undefined : `${labels[picked]}  ${describe(values[picked] ?? 0)}`;
  return (
    <View aria-busy={waiting} style={[styles.box, waiting && styles.faded]}>
      <SvgChart
        chart={isDay ? 'step' : 'bar'}
        name={t('statistics')}
        labels={labels}
        series={[values]}
        span={isDay ? { low: 0, high: 1 } : undefined}
        color={theme.logo}
        width={safeWidth}
        height={size(HEIGHT)}
        top={size(TOP)}
        picked={picked}
        pickedText={pickedText}
        onPick={setPicked}
      />
      <Text style={[styles.words, styles.picked]}>{pickedText}</Text>
      {isDay ? (
        <>
          <Text style={[styles.level, styles.highest]}>{t('有人')}</Text>
          <Text style={[styles.level, styles.lowest]}>{t('无人')}</Text>
        </>
      ) : (
        <Text style={[styles.level, styles.highest]}>{describe(Math.max(...values))}</Text>
      )}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  box: { alignSelf: 'stretch', height: size(HEIGHT), justifyContent: 'center' },
  faded: { opacity: 0.3 },
  words: { textAlign: 'center', fontSize: size(26), fontVariant: ['tabular-nums'], color: theme.listTextSub },
  picked: { position: 'absolute', top: size(24), left: 0, right: 0, pointerEvents: 'none', color: theme.categoryRunOn },
  level: { position: 'absolute', left: size(40), pointerEvents: 'none', fontSize: size(22), color: theme.text9 },
  highest: { top: size(TOP - 38) },
  lowest: { bottom: size(90) },
}));
