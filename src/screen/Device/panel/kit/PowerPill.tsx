import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';

type Props = {
  on: boolean;
  disabled?: boolean;
  /** In place of the usual words. */
  label?: string;
  onPress: () => void;
};

/** The large power button of a device's page. Its label says what a press does. While the device is off, it is the one bright thing there. */
export function PowerPill({ on, disabled = false, label, onPress }: Props) {
  const styles = useStyles();
  const t = useText();
  const { scheme } = useTheme();
  const white = usePageDevice().hasBg || (!on && scheme === 'dark');
  const state = `${on ? 'on' : 'off'}${white ? 'Colored' : ''}` as const;
  return (
    <Press disabled={disabled} style={[styles.pill, styles[state], disabled && styles.dimmed]} onPress={() => onPress()}>
      <Text numberOfLines={2} style={[styles.text, styles[`${state}Text`]]}>
        {label ?? t(on ? 'device_off' : 'device_on')}
      </Text>
    </Press>
  );
}

const downwards = (colors: readonly string[]) => gradient(`linear-gradient(180deg, ${colors.join(', ')})`);

const useStyles = makeStyles((theme, size) => ({
  pill: { width: size(320), height: size(104), paddingHorizontal: size(24), justifyContent: 'center', borderRadius: size(60) },
  dimmed: { opacity: 0.75 },
  on: downwards(theme.switchTrueLinearGradientColor),
  off: downwards(theme.switchFalseLinearGradientColor),
  onColored: { borderWidth: size(1), borderColor: theme.white },
  offColored: { backgroundColor: theme.white },
  text: { textAlign: 'center', fontSize: size(30), fontWeight: '500' },
  onText: { color: theme.textDefault },
  offText: { color: theme.btnFontColor },
  onColoredText: { color: theme.white },
  offColoredText: { color: theme.text3 },
}));
