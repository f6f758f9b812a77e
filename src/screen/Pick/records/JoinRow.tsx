import { Text, View } from 'react-native';
import { Card } from '#/common/list/Card';
import { NameLines } from '#/common/list/NameLines';
import { CommonImage } from '#/common/display/CommonImage';
import { DeviceIcon } from '#/common/display/icons';
import { Lottie } from '#/common/display/Lottie';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';
import type { PickRow } from './options';

type Props = {
  item: PickRow;
  /** `out` and `in` show a button with `label`. */
  state: 'out' | 'in' | 'working' | 'done';
  label: string;
  onPress: () => void;
};

/** A row of a list whose devices join or leave one by one, as those of a wireless group do. */
export function JoinRow({ item: { name, desc, iconIndex }, state, label, onPress }: Props) {
  const styles = useStyles();
  const t = useText();
  return (
    <Card style={styles.row}>
      <DeviceIcon name={iconIndex?.toString()} />
      <NameLines name={name} desc={desc} />
      {state === 'working' ? (
        <View role="progressbar" aria-label={t('loading_tip')} style={styles.mark}>
          <Lottie name="sync-spinner" loop style={styles.spinner} />
        </View>
      ) : state === 'done' ? (
        <View role="img" aria-label={label} style={styles.mark}>
          <CommonImage name="common/success" style={styles.done} />
        </View>
      ) : (
        <Press aria-label={`${label}: ${name}`} hitSlop={6} style={[styles.mark, styles[state]]} onPress={() => onPress()}>
          <Text style={[styles.label, styles[`${state}Label`]]}>{label}</Text>
        </Press>
      )}
    </Card>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  row: { height: size(120), paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(26) },
  mark: {
    minWidth: size(120),
    height: size(64),
    paddingHorizontal: size(16),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(16),
  },
  out: { backgroundColor: theme.joinButton },
  in: { backgroundColor: theme.leaveButton },
  label: { fontSize: size(28), fontWeight: '500' },
  outLabel: { color: theme.categoryRunOn },
  inLabel: { color: theme.leaveLabel },
  spinner: { width: size(40), height: size(40) },
  done: { width: size(38), height: size(38) },
}));
