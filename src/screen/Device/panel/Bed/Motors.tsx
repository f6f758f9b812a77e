import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { BedControlCode, UNTIL_STOPPED } from '#/device/bed/codes';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { PanelCard } from '../kit/PanelCard';
import { useHold } from '../kit/keys/useHold';
import { useBed } from './useBed';

/** Moves head and foot: a tap by a little, a held button for as long as it is held. */
export function Motors() {
  const styles = useStyles();
  const t = useText();
  return (
    <PanelCard style={styles.card}>
      <Motor name={t('sim_bed_head')} up={BedControlCode.headUp} down={BedControlCode.headDown} />
      <CommonImage name="panel/bed/middle" style={styles.bed} />
      <Motor name={t('sim_bed_foot')} up={BedControlCode.footUp} down={BedControlCode.footDown} />
    </PanelCard>
  );
}

function Motor({ name, up, down }: { name: string; up: number; down: number }) {
  const styles = useStyles();
  const t = useText();
  return (
    <View style={styles.motor}>
      <Arrow name={`${name}: ${t('rack_move_up')}`} code={up} />
      <Text style={styles.name}>{name}</Text>
      <Arrow name={`${name}: ${t('rack_move_down')}`} code={down} turned />
    </View>
  );
}

function Arrow({ name, code, turned }: { name: string; code: number; turned?: boolean }) {
  const styles = useStyles();
  const send = useBed();
  const holding = useHold<number>((key, held) => send(held ? key + UNTIL_STOPPED : BedControlCode.motorStop));
  return (
    <Press {...holding(code)} aria-label={name} hitSlop={4} activeOpacity={0.5} onPress={() => send(code)}>
      <CommonImage name="panel/bed/arrow" style={[styles.arrow, turned && styles.turned]} />
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 0, paddingVertical: size(30) },
  bed: { width: size(320), height: size(200) },
  motor: { alignItems: 'center', gap: size(24) },
  name: { fontSize: size(28), color: theme.textDefault },
  arrow: { width: size(80), height: size(80) },
  turned: { transform: [{ rotate: '180deg' }] },
}));
