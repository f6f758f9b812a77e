import { ScrollView, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { SwipeRow } from '#/common/list/SwipeRow';
import { NotLoaded } from '#/common/page/NotLoaded';
import { PageBody } from '#/common/page/PageBody';
import { getHourMin } from '#/core/format/time';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { getClockTypeName, getRepeatDesc, useAlarms } from './useAlarms';

/** The bed's alarms that are in use. */
export default function SimBedTiming({ params: { deviceId } }: { params: ParamsOf<'SimBedTiming'> }) {
  const styles = useStyles();
  const t = useText();
  const { load, alarms, save } = useAlarms(deviceId);
  const free = alarms.findIndex(({ clock_type }) => clock_type === 0);
  const edit = (alarmIndex: number) => goTo('SimBedTimingEdit', { deviceId, alarmIndex });
  if (!load.data) return <NotLoaded {...load} />;
  return (
    <PageBody>
      <ScrollView contentContainerStyle={styles.list}>
        <CommonImage name="panel/bed/clock" style={styles.clock} />
        <Text style={styles.tip}>{t('sim_bed_wake_tip')}</Text>
        {alarms.map((alarm, slot) => {
          if (alarm.clock_type === 0) return null;
          const time = getHourMin(alarm.hour * 3600 + alarm.minute * 60);
          const what = `${getClockTypeName(t, alarm)} | ${getRepeatDesc(t, alarm)}`;
          return (
            <SwipeRow
              key={slot}
              name={`${time}, ${what}`}
              style={styles.card}
              right={[
                { text: t('edit'), type: 'primary', onPress: () => edit(slot) },
                { text: t('delete'), type: 'delete', onPress: () => save(slot, { ...alarm, clock_type: 0 }) },
              ]}
            >
              <Press style={styles.row} onPress={() => edit(slot)}>
                <Text style={styles.time}>{time}</Text>
                <Text numberOfLines={1} style={styles.what}>
                  {what}
                </Text>
              </Press>
            </SwipeRow>
          );
        })}
      </ScrollView>
      {free >= 0 ? (
        <View style={styles.add}>
          <Press aria-label={t('add')} onPress={() => edit(free)}>
            <CommonImage name="common/add2" style={styles.plus} />
          </Press>
        </View>
      ) : null}
    </PageBody>
  );
}

const useStyles = makeStyles((theme, size) => ({
  list: { paddingTop: size(40), paddingBottom: size(420), paddingHorizontal: size(28) },
  clock: { alignSelf: 'center', width: size(490), height: size(250) },
  tip: { marginTop: size(24), marginBottom: size(50), textAlign: 'center', fontSize: size(28), color: theme.text9 },
  card: { marginBottom: size(20), borderRadius: size(30), backgroundColor: theme.listCard, boxShadow: theme.cardShadow },
  row: { minHeight: size(140), justifyContent: 'center', gap: size(10), paddingHorizontal: size(30), paddingVertical: size(16) },
  time: { fontSize: size(40), fontVariant: ['tabular-nums'], color: theme.textDefault },
  what: { fontSize: size(24), color: theme.text9 },
  add: { position: 'absolute', right: size(28), bottom: size(300) },
  plus: { width: size(100), height: size(100) },
}));
