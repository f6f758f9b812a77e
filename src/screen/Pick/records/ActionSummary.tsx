import { Text, View } from 'react-native';
import { useDevice } from '#/core/home/useDevice';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { delayText } from '../time/texts';
import { actionColor, valueNameOf, type Action } from './actionColor';

/** One line on what a scene's action does: when, which function, which value. */
export function ActionSummary({ action }: { action: Action }) {
  const styles = useStyles();
  const t = useText();
  const color = actionColor(action, useDevice(action.resultId));
  const value = color ? '' : valueNameOf(action);
  const what = action.funNoName ? `${action.funNoName}${color || value ? '：' : ''}` : t('combined_select_action');
  return (
    <View style={styles.line}>
      <Text numberOfLines={1} style={styles.text}>
        {`${delayText(t, action.delayTime)} | ${what}${value}`}
      </Text>
      {color ? <View role="img" aria-label={color} style={[styles.swatch, { backgroundColor: color }]} /> : null}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  line: { flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1, fontSize: size(24), color: theme.listTextSub },
  swatch: { width: size(24), height: size(24), borderRadius: size(6) },
}));
