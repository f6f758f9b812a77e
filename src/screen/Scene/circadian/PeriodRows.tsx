import { useState } from 'react';
import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { wheelOf } from '#/common/overlay/pickerData';
import { pickPositions } from '#/common/overlay/pickPositions';
import { Slider } from '#/common/slider/Slider';
import { joinWords } from '#/core/format/words';
import { useText } from '#/locales/text';
import type { CircRhythmPeriod } from '#/service/circRhythm';
import { makeStyles } from '#/theme/theme';
import { PeriodFace } from './PeriodFace';
import { TempBar } from './TempBar';
import { clockText, FULL_BRIGHTNESS, NIGHT, ownTime } from './template';

type Props = { periods: CircRhythmPeriod[]; onChange: (index: number, fields: CircRhythmPeriod) => void };

/** The four periods of the day, and the time, brightness and colour of the selected one. */
export function PeriodRows({ periods, onChange }: Props) {
  const styles = useStyles();
  const t = useText();
  const [selected, setSelected] = useState(0);
  const period = periods[selected] ?? {};
  const time = ownTime(period);
  const bright = period.bright || 0;
  const temp = period.temp || 2700;
  const percent = `${Math.floor((100 * bright) / FULL_BRIGHTNESS)}%`;
  const setBright = (value: number) => onChange(selected, { bright: Math.trunc(value) });

  async function pickTime() {
    const isFree = selected === NIGHT;
    const wheels = isFree
      ? [wheelOf(24, (hour) => joinWords(hour, t('hour'))), wheelOf(60, (minute) => joinWords(minute, t('min')))]
      : [[t('Default')], [t('Default')]];
    const start = isFree && time ? [Math.floor(time / 3600), Math.floor(time / 60) % 60] : [0, 0];
    const rows = await pickPositions(t('select_time'), start, wheels);
    if (rows) onChange(selected, { time: isFree ? rows.reduce((hour, minute) => hour * 60 + minute) * 60 : '-1' });
  }

  return (
    <>
      <View role="tablist" style={styles.periods}>
        {periods.map((_, index) => (
          <Press key={index} role="tab" aria-selected={index === selected} style={styles.period} onPress={() => setSelected(index)}>
            <PeriodFace index={index} selected={index === selected} />
          </Press>
        ))}
      </View>
      <ListSettingItem
        topLine
        title={t('time')}
        value={time === undefined ? t('Default') : clockText(time)}
        onPress={() => void pickTime()}
      />
      <ListSettingItem topLine title={t('brightness')} value={percent} />
      <View style={styles.slider}>
        <Slider
          name={t('brightness')}
          said={percent}
          value={bright}
          range={{ min: 0, max: FULL_BRIGHTNESS, step: 1 }}
          onPreview={setBright}
          onSend={setBright}
        />
      </View>
      <ListSettingItem topLine title={t('color_temp')} value={`${temp}K`} />
      <TempBar value={temp} onChange={(kelvin) => onChange(selected, { temp: kelvin })} />
    </>
  );
}

const useStyles = makeStyles((_, size) => ({
  periods: { paddingVertical: size(30), paddingRight: size(30), flexDirection: 'row' },
  period: { flex: 1 },
  slider: { marginTop: -size(20), marginRight: size(30) },
}));
