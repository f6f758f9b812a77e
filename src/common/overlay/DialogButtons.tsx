import { Text, View, type StyleProp, type TextStyle } from 'react-native';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';

type Props = { okText?: string; cancelText?: string; okStyle?: StyleProp<TextStyle>; onOk?: () => void; onCancel: () => void };

/** The buttons of a dialog in the middle of the screen. Without `onOk` there is only the cancelling one. */
export function DialogButtons({ okText, cancelText, okStyle, onOk, onCancel }: Props) {
  const styles = useStyles();
  const t = useText();
  return (
    <View style={styles.answers}>
      <Press activeOpacity={0.5} style={styles.answer} onPress={() => onCancel()}>
        <Text style={[styles.label, !onOk && styles.yes]}>{cancelText ?? t('cancel')}</Text>
      </Press>
      {onOk ? (
        <Press activeOpacity={0.5} style={[styles.answer, styles.second]} onPress={() => onOk()}>
          <Text style={[styles.label, styles.yes, okStyle]}>{okText ?? t('ok')}</Text>
        </Press>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  answers: { flexDirection: 'row', minHeight: size(100), borderTopWidth: size(1), borderColor: theme.btnChoose },
  answer: { flex: 1, paddingHorizontal: size(12), justifyContent: 'center' },
  second: { borderLeftWidth: size(1), borderColor: theme.btnChoose },
  label: { textAlign: 'center', fontSize: size(30), color: theme.subTitleTextColor },
  yes: { fontWeight: '500', color: theme.textDefault },
}));
