import { Text, View } from 'react-native';
import { useDevice } from '#/core/home/useDevice';
import { actionColor, isColorAction, valueNameOf, type Action } from '#/screen/Pick/records/actionColor';
import { makeStyles } from '#/theme/theme';

/** The end of a row: the function's name over its value, or `hint` while none is chosen. A colour is shown as a swatch. */
export function FunValue({ item, hint }: { item: Action; hint: string }) {
  const styles = useStyles();
  const value = valueNameOf(item);
  return (
    <View style={styles.column}>
      <Text numberOfLines={item.funNoName ? 1 : 2} style={item.funNoName ? styles.fun : styles.hint}>
        {item.funNoName || hint}
      </Text>
      {isColorAction(item) ? (
        <Swatch action={item} />
      ) : value ? (
        <Text numberOfLines={1} style={styles.value}>
          {value}
        </Text>
      ) : null}
    </View>
  );
}

function Swatch({ action }: { action: Action }) {
  const styles = useStyles();
  const color = actionColor(action, useDevice(action.resultId));
  return <View role="img" aria-label={color} style={[styles.swatch, { backgroundColor: color }]} />;
}

const useStyles = makeStyles((theme, size) => ({
  column: { flexShrink: 1, gap: size(6) },
  fun: { textAlign: 'right', fontSize: size(24), color: theme.listTextSub },
  hint: { textAlign: 'right', fontSize: size(26), color: theme.hintTextColor },
  value: { textAlign: 'right', fontSize: size(24), fontWeight: '500', color: theme.listTextMain },
  swatch: {
    width: size(60),
    height: size(40),
    alignSelf: 'flex-end',
    borderRadius: size(10),
    borderWidth: 1,
    borderColor: theme.swatchRim,
  },
}));
