import { useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useText } from '#/locales/text';
import { useLeave } from '#/navigation/useLeave';
import { keyframes, MotionView } from '#/platform/motion';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { Control } from './Control';
import { Temperature } from './Temperature';
import { useCar } from './useCar';
import { wakeUp } from './wakeUp';

/** A parked vehicle sleeps, and answers nothing until it has been woken. */
export default function Tesla() {
  const { uuid } = usePageDevice();
  const [awake, setAwake] = useState(false);
  const leave = useLeave();
  const giveUp = useEffectEvent(leave);
  useEffect(() => {
    const visit = new AbortController();
    void wakeUp(uuid, visit.signal).then((woken) => {
      if (visit.signal.aborted) return;
      if (woken) setAwake(true);
      else giveUp();
    });
    return () => visit.abort();
  }, [uuid]);
  return awake ? <Car /> : <Waking onCancel={leave} />;
}

const breathing = keyframes(
  { '0%': { opacity: 0.25 }, '50%': { opacity: 0.6 }, '100%': { opacity: 0.25 } },
  { duration: 3000, endless: true },
);

function Waking({ onCancel }: { onCancel: () => void }) {
  const styles = useStyles();
  const t = useText();
  return (
    <View style={styles.waking}>
      <MotionView style={breathing}>
        <CommonImage name="panel/car/car" style={styles.car} />
      </MotionView>
      <Text role="status" style={styles.word}>
        {t('awaking_vehicle')}
      </Text>
      <Button label={t('cancel')} kind="quiet" style={styles.cancel} onPress={onCancel} />
    </View>
  );
}

const tabs = [
  ['temp1', Temperature],
  ['control', Control],
] as const;

function Car() {
  const { setTitleContent } = usePageDevice();
  const [index, setIndex] = useState(0);
  const car = useCar();
  const Tab = tabs[index]![1];
  useEffect(() => setTitleContent?.(<TitleTabs index={index} onIndex={setIndex} />), [setTitleContent, index]);
  if (car.cancelWaking) return <Waking onCancel={car.cancelWaking} />;
  return car.state ? <Tab {...car} state={car.state} /> : <NotLoaded {...car.load} />;
}

function TitleTabs({ index, onIndex }: { index: number; onIndex: (index: number) => void }) {
  const styles = useStyles();
  const t = useText();
  return (
    <View role="tablist" style={styles.tabs}>
      {tabs.map(([title], each) => (
        <Press key={title} role="tab" aria-selected={each === index} style={styles.tab} onPress={() => onIndex(each)}>
          <Text numberOfLines={1} style={[styles.title, each === index && styles.chosen]}>
            {t(title)}
          </Text>
        </Press>
      ))}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  waking: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: size(30), paddingBottom: size(176) },
  car: { width: size(480), height: size(240) },
  cancel: { width: size(300) },
  word: { fontSize: size(28), color: theme.text9 },
  tabs: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: size(40) },
  tab: { minHeight: size(88), justifyContent: 'center' },
  title: { fontSize: size(30), color: theme.text9 },
  chosen: { fontSize: size(36), fontWeight: '500', color: theme.textDefault },
}));
