import { useState, type ReactElement } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import type { Chart } from './plot';
import { SvgChart } from './SvgChart';

type Values = readonly number[];
/** The labels, and the values of one series or of several. */
export type ChartData = readonly [labels: readonly string[], values: Values | readonly Values[]];

type Props = {
  /** What is measured, for a screen reader. */
  name: string;
  /** Stands above the card. */
  header?: ReactElement;
  title?: string;
  /** At the right of the title, such as a total. */
  summary?: string;
  data?: ChartData;
  unit?: string;
  /** Colours the bars. */
  type?: 'week' | 'month' | 'year';
  /** Height of the card, and the distance from its top to the text about the picked point. In design units. */
  height?: number;
  paramTop?: number;
  /** The requested data isn't there yet, so the last `data` is shown faded. With `onRetry` the request has failed. */
  waiting?: boolean;
  onRetry?: () => void;
};

export const LineChartCard = (props: Props) => <ChartCard chart="line" {...props} />;
export const BarChartCard = (props: Props) => <ChartCard chart="bar" {...props} />;

const isOneSeries = (values: ChartData[1]): values is Values => !Array.isArray(values[0]);

function ChartCard(props: Props & { chart: Chart }) {
  const { chart, name, header, title, summary, data, unit = '', type = 'week', height = 522, waiting = false, onRetry } = props;
  const paramTop = props.paramTop ?? (title ? 78 : 20);
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme(colors);
  const [width, setWidth] = useState(0);
  const [labels, values] = data ?? [[], []];
  const series = isOneSeries(values) ? [values] : values;
  const hasData = labels.length > 0 && series.flat().some(Boolean);

  // Other labels mean another period, in which nothing is picked yet.
  const period = `${type} ${labels.join()}`;
  const [pick, setPick] = useState<{ period: string; index: number }>();
  if (pick && pick.period !== period) setPick(undefined);
  const picked = pick?.index;
  const reading = picked === undefined ? '' : series.flatMap((each) => (picked in each ? `${each[picked]}${unit}` : [])).join('  ');
  const placeholder = waiting ? <CommonListLoading /> : <CommonEmptyView type="common" title={t('no_data')} />;

  return (
    <View style={styles.column}>
      {header}
      <View style={[styles.card, { height: size(height) }]} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        {hasData && width > 0 ? (
          <View aria-busy={waiting} style={waiting && styles.faded}>
            <SvgChart
              chart={chart}
              name={name}
              labels={labels}
              series={series}
              color={chart === 'bar' ? theme[`${type}Bar`] : theme.logo}
              width={width}
              height={size(height)}
              top={size(paramTop + 90)}
              picked={picked}
              pickedText={picked === undefined ? undefined : `${labels[picked]}: ${reading}`}
              onPick={(index) => setPick({ period, index })}
            />
            {picked === undefined ? null : (
              <View style={[styles.words, { top: size(paramTop) }]}>
                <Text style={styles.label}>{labels[picked]}</Text>
                <Text style={styles.reading}>{reading}</Text>
              </View>
            )}
          </View>
        ) : null}
        {hasData || onRetry ? null : placeholder}
        {onRetry ? (
          <View style={styles.failure}>
            <Text style={styles.failed}>{t('loadFailed')}</Text>
            <Button small kind="quiet" label={t('重试')} onPress={onRetry} />
          </View>
        ) : null}
        {title ? (
          <View style={styles.top}>
            <Text numberOfLines={1} style={styles.title}>
              {title}
            </Text>
            {summary ? <Text style={styles.summary}>{summary}</Text> : null}
          </View>
        ) : null}
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  column: { alignSelf: 'stretch', paddingHorizontal: size(28) },
  card: {
    marginBottom: size(20),
    overflow: 'hidden',
    borderRadius: size(30),
    backgroundColor: theme.commonItemBg,
    boxShadow: theme.cardShadow,
  },
  top: {
    position: 'absolute',
    top: size(28),
    left: size(30),
    right: size(30),
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: size(20),
    pointerEvents: 'none',
  },
  title: { flex: 1, fontSize: size(30), color: theme.textDefault },
  summary: { fontSize: size(26), fontVariant: ['tabular-nums'], color: theme.text9 },
  faded: { opacity: 0.3 },
  words: {
    position: 'absolute',
    left: size(30),
    right: size(30),
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'none',
  },
  label: { fontSize: size(26), color: theme.text9 },
  reading: { fontSize: size(26), fontWeight: '500', fontVariant: ['tabular-nums'], color: theme.categoryRunOn },
  failed: { padding: size(12), borderRadius: size(12), backgroundColor: theme.commonItemBg, fontSize: size(28), color: theme.textDefault },
  failure: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: size(12) },
}));
