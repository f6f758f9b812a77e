import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { Button } from './Button';

type Props = {
  /** `double` puts a cancelling button before OK. */
  type?: 'single' | 'double';
  okText?: string;
  cancelText?: string;
  okPress?: () => void;
  cancelPress?: () => void;
  /** Draws both buttons alike, because both do something and neither just cancels. */
  isSameStyle?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The buttons at the foot of a sheet. */
export function PopupFooter({ type = 'single', okText, cancelText, okPress, cancelPress, isSameStyle, style }: Props) {
  const styles = useStyles();
  const t = useText();
  const double = type === 'double';
  return (
    <View style={[styles.bar, double && styles.double, style]}>
      {double ? (
        <Button
          small
          kind={isSameStyle ? 'main' : 'quiet'}
          label={cancelText ?? t('cancel')}
          style={styles.half}
          onPress={() => cancelPress?.()}
        />
      ) : null}
      <Button small={double} label={okText ?? t('ok1')} style={double && styles.half} onPress={() => okPress?.()} />
    </View>
  );
}

/** The same at the foot of a screen, above the home indicator. It lies over the page, which leaves 120 units free for it. */
export function BottomBtnBox({ style, ...buttons }: Props) {
  const styles = useStyles();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.foot, { paddingBottom: bottom }, style]}>
      <PopupFooter {...buttons} />
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  bar: {
    width: '100%',
    maxWidth: size(750),
    minHeight: size(120),
    paddingVertical: size(18),
    flexDirection: 'row',
    alignSelf: 'center',
    justifyContent: 'center',
  },
  double: { paddingHorizontal: size(65), gap: size(56) },
  half: { flex: 1, minWidth: 0, alignSelf: 'stretch' },
  foot: { position: 'absolute', right: 0, bottom: 0, left: 0 },
}));
