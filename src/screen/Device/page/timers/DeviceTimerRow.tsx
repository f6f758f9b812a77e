import { useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { SwipeRow } from '#/common/list/SwipeRow';
import { ToggleSwitch } from '#/common/button/ToggleSwitch';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { actionText } from '#/screen/Pick/time/timer';
import type { DeviceTimer } from '#/service/device';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../context';
import { repeatText, timeText, turnsOn } from './timerTexts';

const ON = 1;
const OFF = 2;

/** Both callbacks are called once the service has accepted the change. When it refuses, the request shows why. */
type Props = { timer: DeviceTimer; onSwitched: (status: number) => void; onDeleted: () => void };

export function DeviceTimerRow({ timer, onSwitched, onDeleted }: Props) {
  const styles = useStyles();
  const t = useText();
  const device = usePageDevice();
  const oneAtATime = useOneAtATime();
  /** The switch moves at once, and comes back when the service refuses. */
  const [asked, setAsked] = useState<number>();
  const timeId = timer.uuid;
  const on = turnsOn(device.categoryId, timer);
  const title = actionText(t, device, on);
  const time = timeText(t, timer);
  const name = `${time}, ${title}`;

  async function turn(status: number) {
    setAsked(status);
    await ServiceApi.modifyDeviceTimeStatus({ timeId, status }).then(
      () => onSwitched(status),
      () => {},
    );
    setAsked(undefined);
  }
  const edit = () => goTo('TimeQuantumTiming', { title, on, item: { ...timer, deviceId: device.uuid } });
  const remove = () => ServiceApi.delTimeScene({ timeId }).then(onDeleted, () => {});

  return (
    <SwipeRow
      name={name}
      style={styles.card}
      right={[
        { text: t('edit'), type: 'primary', onPress: edit },
        { text: t('delete'), type: 'delete', onPress: () => oneAtATime(remove) },
      ]}
    >
      <View style={styles.row}>
        <Press style={styles.words} onPress={edit}>
          <Text style={styles.time}>{time}</Text>
          <Text style={styles.what}>{`${title}｜${repeatText(t, timer)}`}</Text>
        </Press>
        <ToggleSwitch name={name} value={(asked ?? timer.status) === ON} onValueChange={(on) => oneAtATime(() => turn(on ? ON : OFF))} />
      </View>
    </SwipeRow>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: { marginBottom: size(20), borderRadius: size(30), backgroundColor: theme.listCard, boxShadow: theme.cardShadow },
  row: {
    minHeight: size(120),
    paddingHorizontal: size(30),
    paddingVertical: size(16),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(20),
  },
  words: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  time: { fontSize: size(30), fontVariant: ['tabular-nums'], color: theme.textDefault },
  what: { marginTop: size(10), fontSize: size(24), color: theme.text9 },
}));
