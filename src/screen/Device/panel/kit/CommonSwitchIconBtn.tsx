import { View, type StyleProp, type ViewStyle } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { Press } from '#/common/button/Press';
import { NarrowText } from '#/common/display/NarrowText';
import type { FunKey } from '#/service/funKey';
import { makeStyles, useTheme } from '#/theme/theme';
import { useSurface } from './surface';
import { useFunKey } from './useFunKey';

type Props = {
  funNo: FunKey;
  /** Under the disc, unless `nameless`; screen readers always say it. */
  text: string;
  nameless?: boolean;
  trueIconName: GlyphName;
  /** With it the button is a toggle, without it a trigger. */
  falseIconName?: GlyphName;
  disabled?: boolean;
  /** In design units. */
  btnSize?: number;
  iconSize?: number;
  iconColor?: string;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  /** In place of the write. */
  onPress?: () => void;
};

/** A round button for one function. */
export function CommonSwitchIconBtn(props: Props) {
  const { funNo, text, trueIconName, falseIconName, disabled = false, btnSize = 80, iconSize = 80, iconColor, style } = props;
  const styles = useStyles();
  const { size } = useTheme();
  const surface = useSurface();
  const { on, press } = useFunKey(funNo, falseIconName !== undefined);
  const disc = {
    width: size(btnSize),
    height: size(btnSize),
    borderRadius: size(btnSize / 2),
    backgroundColor: props.backgroundColor ?? surface.disc,
  };
  return (
    <Press
      {...press}
      aria-label={text}
      disabled={disabled}
      hitSlop={size(4)}
      style={[styles.key, disabled && styles.refusing, style]}
      onPress={() => (props.onPress ?? press.onPress)()}
    >
      <View style={[styles.disc, disc]}>
        <AppIcon
          name={on ? trueIconName : (falseIconName ?? trueIconName)}
          size={size(iconSize)}
          color={iconColor ?? surface.text}
          style={!on && !iconColor && !!falseIconName && styles.dimmed}
        />
      </View>
      {props.nameless ? null : (
        <NarrowText width={150} style={[styles.text, { color: surface.faint }]}>
          {text}
        </NarrowText>
      )}
    </Press>
  );
}

const useStyles = makeStyles((_, size) => ({
  key: { alignItems: 'center', gap: size(4) },
  dimmed: { opacity: 0.5 },
  refusing: { opacity: 0.75 },
  disc: { alignItems: 'center', justifyContent: 'center' },
  text: { maxWidth: '100%', textAlign: 'center', fontSize: size(24) },
}));
