import { useEffect, useEffectEvent, useState } from 'react';
import { MotionView } from '#/platform/motion';
import { makeStyles, useLook } from '#/theme/theme';
import { Press } from './Press';
import { useGlide } from './useGlide';

type Props = {
  name: string;
  value: boolean;
  /** The switch stays where it is until `value` changes, so its owner may ask first, or refuse. */
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
  /** For a tile or a card; the other size is for rows. */
  small?: boolean;
  /** It stands on a picture or a coloured page. */
  onPicture?: boolean;
};

const sizes = { row: { width: 90, height: 54, thumb: 46 }, small: { width: 84, height: 48, thumb: 36 } };
/** The thumb gives way under the finger for so many milliseconds before the owner hears of it. */
const PULSE = 100;

export function ToggleSwitch({ name, value, onValueChange, disabled = false, small = false, onPicture = false }: Props) {
  const styles = useStyles();
  const { theme, size } = useLook();
  const glide = useGlide(250);
  const [pulsing, setPulsing] = useState(false);
  const report = useEffectEvent(() => {
    setPulsing(false);
    onValueChange(!value);
  });
  useEffect(() => {
    if (!pulsing) return;
    const timer = setTimeout(() => report(), PULSE);
    return () => clearTimeout(timer);
  }, [pulsing]);

  const { width, height, thumb } = sizes[small ? 'small' : 'row'];
  const [on, off] = onPicture
    ? [theme.backgroundActiveNew, theme.backgroundInactiveNew]
    : [theme.backgroundActive, theme.backgroundInactive];
  const track = { width: size(width), height: size(height), paddingLeft: size((height - thumb) / 2), backgroundColor: value ? on : off };
  const transform = [{ translateX: value ? size(width - height) : 0 }, { scale: pulsing ? 0.95 : 1 }];
  return (
    <Press
      role="switch"
      aria-label={name}
      aria-checked={value}
      disabled={disabled}
      activeOpacity={1}
      hitSlop={size(20)}
      style={disabled && styles.disabled}
      onPress={() => setPulsing(true)}
    >
      <MotionView style={[styles.track, track, glide]}>
        <MotionView style={[styles.thumb, { width: size(thumb), height: size(thumb), transform }, glide]} />
      </MotionView>
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  track: { justifyContent: 'center', borderRadius: size(27) },
  thumb: { borderRadius: size(23), backgroundColor: theme.btnFontColor },
  disabled: { opacity: 0.6 },
}));
