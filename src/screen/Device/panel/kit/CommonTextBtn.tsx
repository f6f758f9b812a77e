import type { StyleProp, ViewStyle } from 'react-native';
import { Press } from '#/common/button/Press';
import { NarrowText } from '#/common/display/NarrowText';
import { confirm } from '#/common/overlay/confirm';
import type { FunKey } from '#/service/funKey';
import { makeStyles } from '#/theme/theme';
import { useSurface } from './surface';
import { useFunKey } from './useFunKey';

type Props = {
  funNo: FunKey;
  /** The function has two states. Otherwise a press only triggers it. */
  toggles?: boolean;
  trueName: string;
  /** What a toggle says while it is off. */
  falseName?: string;
  /** What a toggle switches, for a screen reader. */
  name?: string;
  /** Asked before it does anything. */
  question?: string;
  /** Refuses presses, and looks the same: the card around it is dimmed already. */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A button with a word on it, for one function. */
export function CommonTextBtn({
  funNo,
  toggles = false,
  trueName,
  falseName = trueName,
  name = trueName,
  question,
  disabled,
  style,
}: Props) {
  const styles = useStyles();
  const surface = useSurface();
  const { on, press } = useFunKey(funNo, toggles);
  const lit = toggles && on;
  const act = async () => (!question || (await confirm({ content: question }))) && press.onPress();
  return (
    <Press
      {...press}
      aria-label={name}
      disabled={disabled}
      onPress={() => void act()}
      style={[styles.key, lit ? styles.lit : { backgroundColor: surface.key }, style]}
    >
      <NarrowText width={184} style={[styles.text, lit ? styles.litText : { color: surface.text }]}>
        {toggles && !on ? falseName : trueName}
      </NarrowText>
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  key: {
    width: size(210),
    minHeight: size(80),
    paddingVertical: size(6),
    paddingHorizontal: size(10),
    justifyContent: 'center',
    borderRadius: size(20),
    borderWidth: size(1),
    borderColor: 'transparent',
  },
  lit: { borderColor: theme.logo, backgroundColor: theme.chosenTint },
  text: { textAlign: 'center', fontSize: size(24) },
  litText: { color: theme.categoryRunOn },
}));
