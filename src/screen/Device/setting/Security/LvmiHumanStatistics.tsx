import { useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { SegmentedSwitch } from '#/common/button/SegmentedSwitch';
import { AppIcon } from '#/common/display/AppIcon';
import { PageBody } from '#/common/page/PageBody';
import { getMonthDateTimeStamp, gmtOffset } from '#/core/format/time';
import { useIsUnreachable } from '#/core/home/unreachable';
import { useDevice } from '#/core/home/useDevice';
import { useFun } from '#/core/home/useFun';
import { midnight, periodEdges, presenceChanges, presenceSpans, PRESENT } from '#/device/presence';
import english from '#/locales/en.json';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { makeStyles, useTheme } from '#/theme/theme';
import { SensorLog, useSensorLog } from '../../panel/Sensor/shared/SensorLog';
import { colors } from './colors';
import { PresenceChart } from './PresenceChart';

const periods = ['day', 'week'] as const;

/** When a presence sensor has seen somebody. */
export default function LvmiHumanStatistics({ params: { deviceId } }: { params: ParamsOf<'LvmiHumanStatistics'> }) {
  const styles = useStyles();
  const t = useText();
  const { theme } = useTheme(colors);
  const device = useDevice(deviceId);
  const { on: present } = useFun(device, PRESENT);
  const isOffline = useIsUnreachable(deviceId) || device.online === false;
  const log = useSensorLog(deviceId, PRESENT, 1);
  const [openedAt] = useState(Date.now);
  const [period, setPeriod] = useState<(typeof periods)[number]>('day');
  const [daysBack, setDaysBack] = useState(0);

  // A service that lacks the user's language answers in English or Simplified Chinese.
  const nobody = [t('unmanned'), english.unmanned, '无人'];
  const day = midnight(openedAt, -daysBack);
  const edges = periodEdges(period, day);
  const changes = presenceChanges(log.items, nobody);

  // The chart needs the history back to the start of its period.
  const incomplete = log.more && changes.length > 0 && changes[0]!.at > edges[0]!;
  const loadMore = useEffectEvent(log.loadMore);
  useEffect(() => {
    if (incomplete && !log.failed) loadMore();
  }, [incomplete, log.failed, log.items]);

  const [date, nextDate] = [edges[0], edges.at(-1)].map(getMonthDateTimeStamp);
  return (
    <PageBody>
      <View style={styles.page}>
        <SegmentedSwitch
          options={periods.map((value) => ({ value, label: t(value) }))}
          value={period}
          onChange={setPeriod}
          cellWidth={230}
          duration={200}
        />
        <Text aria-live="polite" style={styles.state}>
          {t(isOffline ? 'offline' : present ? 'someone' : 'unmanned')}
        </Text>
        <Text style={styles.caption}>{t('最新状态')}</Text>
        <PresenceChart
          key={`${period} ${day}`}
          period={period}
          spans={presenceSpans(changes, edges, openedAt)}
          waiting={log.loading || incomplete}
        />
        <View style={styles.days}>
          <Arrow back label={t('prev_page')} onPress={() => setDaysBack(daysBack + 1)} />
          <Text style={styles.caption}>{date}</Text>
          <Text style={[styles.caption, styles.zone]}>{t('time_zone_offset', { value1: gmtOffset(day) })}</Text>
          <Text style={styles.caption}>{nextDate}</Text>
          <Arrow label={t('next_page')} disabled={daysBack === 0} onPress={() => setDaysBack(daysBack - 1)} />
        </View>
        <SensorLog log={log} dotColor={(text) => (nobody.includes(text) ? theme.nobody : theme.somebody)} />
      </View>
    </PageBody>
  );
}

function Arrow({ back, label, disabled, onPress }: { back?: boolean; label: string; disabled?: boolean; onPress: () => void }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  return (
    <Press aria-label={label} disabled={disabled} style={[styles.arrow, disabled && styles.disabled]} onPress={() => onPress()}>
      <AppIcon name="common_next" size={size(36)} color={theme.textDefault} style={back && styles.turned} />
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { flex: 1, paddingTop: size(20), alignItems: 'center' },
  state: { marginTop: size(30), fontSize: size(50), color: theme.textDefault },
  caption: { textAlign: 'center', fontSize: size(24), fontVariant: ['tabular-nums'], color: theme.listTextSub },
  days: { width: size(730), maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  zone: { flex: 1 },
  arrow: { width: size(88), height: size(88), alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.5 },
  turned: { transform: [{ rotate: '180deg' }] },
}));
