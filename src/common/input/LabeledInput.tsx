import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { makeStyles } from '#/theme/theme';
import { ClearableInput } from './ClearableInput';

/** A row of a `Card` that is typed into. */
export function LabeledInput({ label, style, ...input }: ComponentProps<typeof ClearableInput> & { label: string }) {
  const styles = useStyles();
  const before = <Text style={styles.label}>{label}</Text>;
  return <ClearableInput aria-label={label} maxLength={50} before={before} boxStyle={styles.row} style={[styles.text, style]} {...input} />;
}

const useStyles = makeStyles((theme, size) => ({
  row: { minHeight: size(100), paddingRight: size(30) },
  label: { maxWidth: '50%', marginRight: size(30), fontSize: size(30), color: theme.textDefault },
  text: { fontSize: size(30) },
}));
