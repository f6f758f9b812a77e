import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { BarChartCard, LineChartCard } from '#/common/chart/ChartCard';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { Press } from '#/common/button/Press';
import { SegmentedSwitch } from '#/common/button/SegmentedSwitch';
import { checkParseFloat } from '#/core/format/check';
import { useLoad } from '#/core/loading/useLoad';
import { checkHasFun, getDeviceFunConfig, unitOf } from '#/device/funs';
import { kindOf, type Kind } from '#/device/kinds';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../context';
import { loadSeries } from './loadSeries';
import { periodAround, periodKinds, type Period } from './period';
import { StatPeriodPicker } from './StatPeriodPicker';

/** What a sensor has measured, or a meter has counted, by week, month or year. */
export function StatisticsSection() {
  const t = useText();
  const { statistics } = kindOf(usePageDevice().pageType);
  return statistics ? <Charts {...statistics} /> : <CommonEmptyView type="common" title={t('no_data')} />;
}

function Charts({ funs, chart }: NonNullable<Kind['statistics']>) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const device = usePageDevice();
  const { uuid: deviceId } = device;
  const [period, setPeriod] = useState(() => periodAround('week', new Date()));
  const asked = funs.length > 1 ? funs : funs.filter((funNo) => checkHasFun(device, funNo));

  // The period is no part of the query: the last charts stay, faded, until the next ones are in.
  const { data, failed, reload } = useLoad(
    async () => ({ period, series: await Promise.all(asked.map((funNo) => loadSeries(deviceId, funNo, chart, period))) }),
    [deviceId, asked],
  );
  function show(next: Period) {
    setPeriod(next);
    reload();
  }

  const ChartCard = chart === 'bar' ? BarChartCard : LineChartCard;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <SegmentedSwitch
        options={periodKinds.map((value) => ({ value, label: t(value) }))}
        value={period.kind}
        cellWidth={694 / 3}
        style={styles.kinds}
        onChange={(kind) => show(kind === period.kind ? period : periodAround(kind, new Date()))}
      />
      {funs.map((funNo, index) => {
        const name = getDeviceFunConfig(device, funNo)?.funNoName ?? t('statistics');
        const unit = unitOf(device, funNo);
        const series = data?.series[index];
        // Bars are amounts that a meter has counted, so they have a total. Lines are readings.
        const total = chart === 'bar' && series && checkParseFloat(series[1].reduce((sum, each) => sum + each, 0));
        const summary = chart === 'line' ? unit : total ? t('total_value1', { value1: `${total}${unit}` }) : undefined;
        const header = (
          <View style={styles.header}>
            {index === 0 ? <StatPeriodPicker period={period} onChange={show} /> : null}
            <Press
              aria-label={`${t('Statistics_viewlog')}: ${name}`}
              hitSlop={size(20)}
              style={styles.log}
              onPress={() => goTo('DeviceLog', { deviceId, isNewPage: true, funNo })}
            >
              <Text style={styles.logText}>{t('Statistics_viewlog')}</Text>
            </Press>
          </View>
        );
        return (
          <ChartCard
            key={funNo}
            name={name}
            header={header}
            title={name}
            summary={summary}
            data={series}
            unit={unit}
            type={data?.period.kind}
            waiting={data?.period !== period}
            onRetry={failed ? reload : undefined}
          />
        );
      })}
    </ScrollView>
  );
}

const useStyles = makeStyles((theme, size) => ({
  content: { paddingTop: size(30), paddingBottom: size(100) },
  kinds: { marginBottom: size(33) },
  header: { height: size(78), flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  log: {
    height: size(48),
    paddingHorizontal: size(12),
    justifyContent: 'center',
    borderWidth: size(1),
    borderRadius: size(12),
    borderColor: theme.logo,
  },
  logText: { fontSize: size(24), lineHeight: size(30), color: theme.categoryRunOn },
}));
