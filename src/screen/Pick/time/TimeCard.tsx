import { useState } from 'react';
import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { SegmentedSwitch } from '#/common/button/SegmentedSwitch';
import { Card } from '#/common/list/Card';
import { pickerShow } from '#/common/overlay/picker';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import type { TimeEnd } from './codec';
import { endText } from './texts';
import { wheelsOf } from './wheels';

type Props = {
  /** The title of the sheet with its wheels. */
  title: string;
  /** Tells the two ends of a period apart. */
  caption?: string;
  value: TimeEnd;
  onChange: (end: TimeEnd) => void;
};

/** One time of day, by the clock or by the sun. */
export function TimeCard({ title, caption, value, onChange }: Props) {
  const styles = useStyles();
  const t = useText();
  const [justSwitched, setJustSwitched] = useState(false);
  const bySun = value.kind !== 'clock';

  function switchTo(sun: boolean) {
    if (sun === bySun) return;
    setJustSwitched(true);
    onChange({ kind: sun ? 'sunrise' : 'clock', ms: 0 });
  }

  function openWheels() {
    const { columns, start, endAt } = wheelsOf(t, value);
    const rows = start.map((row, wheel) => columns[wheel]?.[row]);
    void pickerShow(title, rows, columns, undefined, (_, confirmed, positions) => {
      if (!confirmed) return;
      setJustSwitched(false);
      onChange(endAt(positions));
    });
  }

  const modes = [
    { value: false, label: t('clock'), icon: 'common_time' },
    { value: true, label: t('sunrise_or_sunset'), icon: 'sunrise_sunset' },
  ] as const;
  return (
    <Card role={caption ? 'group' : undefined} aria-label={caption} style={styles.card}>
      {caption ? <Text style={styles.caption}>{caption}</Text> : null}
      <SegmentedSwitch
        accent
        options={modes}
        value={bySun}
        cellWidth={72}
        radius={32}
        duration={300}
        style={styles.modes}
        onChange={switchTo}
      />
      <Press activeOpacity={0.5} style={styles.time} onPress={openWheels}>
        <Text style={styles.text}>{bySun && justSwitched ? t('combined_sunrise_immediately') : endText(t, value)}</Text>
      </Press>
    </Card>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: { minHeight: size(260), paddingTop: size(30), paddingRight: size(30) },
  caption: { position: 'absolute', top: size(42), left: size(30), fontSize: size(28), color: theme.listTextMain },
  modes: { alignSelf: 'flex-end', zIndex: 1 },
  time: { flexGrow: 1, paddingTop: size(30), paddingBottom: size(50) },
  text: { textAlign: 'center', fontSize: size(50), fontVariant: ['tabular-nums'], color: theme.textDefault },
}));
