import { Text } from 'react-native';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';
import type { PickRow } from './options';

/** A record's description and its tag. Nothing when it has neither. */
export function SecondLine({ item: { desc, tagText, tagType } }: { item: PickRow }) {
  const styles = useStyles();
  if (!desc && !tagText) return null;
  return (
    <Text numberOfLines={1} style={styles.desc}>
      {desc && tagText ? `${desc}  ` : desc}
      {tagText ? <Text style={styles[tagType === 'danger' || tagType === 'warning' ? tagType : 'tag']}>{tagText}</Text> : null}
    </Text>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  desc: { fontSize: size(24), color: theme.listTextSub },
  tag: { color: theme.categoryRunOn },
  danger: { color: theme.refuseTextColor },
  warning: { color: theme.amberText },
}));
