import { use, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { pressFade } from '#/common/button/pressFade';
import { unitSizes } from '#/device/kinds';
import { gradient } from '#/platform/gradient';
import { MotionView } from '#/platform/motion';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { HandlingContext } from './context';
import { Halo } from './Halo';

export type Shape = 'square' | 'wide' | 'low' | 'camera';

type Props = {
  device: DeviceRecord;
  shape: Shape;
  /** The light that it throws, from 0 to 1. */
  halo?: { color: string; strength: number };
  /** An alarm stays until the device takes it back, also while nobody can reach it. */
  alarming?: boolean;
  /** What it shows. A press anywhere on this opens the device. */
  children: ReactNode;
  /** Its controls, each placed absolutely. They lie above the rest and not in it: a screen reader can't reach a button in a button. */
  buttons?: ReactNode;
};

/** The card of every device tile. */
export function Tile({ device, shape, halo, alarming, children, buttons }: Props) {
  const styles = useStyles();
  const { disabled, still, onPress, onLongPress } = use(HandlingContext);
  const [pressed, setPressed] = useState<boolean>();
  const offline = device.online === false;
  const light = halo ? <Halo shape={shape} color={halo.color} strength={offline && !alarming ? 0 : halo.strength} /> : null;
  if (still)
    return (
      <View style={[styles.card, styles[shape]]}>
        {light}
        {children}
      </View>
    );
  return (
    <MotionView role="group" aria-label={device.name} style={[styles.card, styles[shape], pressFade(pressed), pressed && styles.pressed]}>
      {light}
      <Press
        activeOpacity={1}
        disabled={disabled}
        style={styles.face}
        onPress={onPress}
        onLongPress={onLongPress}
        onPressIn={() => setPressed(true)}
        onPressOut={() => setPressed(false)}
      >
        {children}
      </Press>
      {offline ? <View style={styles.unreachable}>{buttons}</View> : buttons}
    </MotionView>
  );
}

const useStyles = makeStyles((theme, size) => {
  const box = (shape: Shape) => ({ width: size(unitSizes[shape].w), height: size(unitSizes[shape].h) });
  return {
    card: {
      borderRadius: size(30),
      boxShadow: theme.cardShadow,
      ...gradient(`linear-gradient(180deg, ${theme.unitLinearStart}, ${theme.unitLinearEnd})`),
    },
    square: box('square'),
    wide: box('wide'),
    low: box('low'),
    camera: box('camera'),
    face: { ...StyleSheet.absoluteFill, borderRadius: size(30) },
    // They still work: a device may be back before the service says so.
    unreachable: { ...StyleSheet.absoluteFill, opacity: 0.4, pointerEvents: 'box-none' },
    pressed: { opacity: 0.85 },
  };
});
