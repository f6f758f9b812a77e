import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { Press } from '#/common/button/Press';
import type { Direction, RemoteKey } from '#/device/remoteKey';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsLow } from '#/theme/useScreenScale';
import { Stage } from '../PanelColumn';
import { colors } from './colors';
import { GesturePad } from './GesturePad';
import { RingPad } from './RingPad';
import { setPlayerOperateType, usePlayerOperateType } from './settings';
import type { Hold } from './useHold';

type Props<Key> = {
  keys: Record<Direction, Key>;
  press: (key: Key) => void;
  /** For the ring's keys. */
  hold?: Hold<Key>;
  /** A key in the upper left corner. */
  children?: ReactNode;
};

const GESTURES = 2;

/** Fills the free height with the ring or the gesture pad. All TVs and players share the user's choice. */
export function DirectionArea<Key extends RemoteKey>({ keys, press, hold, children }: Props<Key>) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const t = useText();
  const isLow = useIsLow();
  const gestures = usePlayerOperateType() === GESTURES;
  return (
    <View style={[styles.area, isLow && styles.low]}>
      {gestures ? (
        <GesturePad keys={keys} press={press} />
      ) : (
        <Stage>
          <RingPad vibrates keys={keys} press={press} hold={hold} />
        </Stage>
      )}
      <View style={styles.corner}>{children}</View>
      <Press
        aria-label={t(gestures ? 'way_keys' : 'way_gestures')}
        hitSlop={{ left: size(70), bottom: size(70), top: size(14), right: size(14) }}
        style={styles.way}
        onPress={() => setPlayerOperateType(gestures ? 1 : GESTURES)}
      >
        <AppIcon name={gestures ? 'video_click' : 'video_gesture'} size={size(60)} color={theme.keyGlyph} />
      </Press>
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  area: { flex: 1, minHeight: size(640), alignItems: 'center', justifyContent: 'center' },
  low: { minHeight: size(380) },
  corner: { position: 'absolute', left: size(30), top: size(70) },
  way: { position: 'absolute', right: size(30), top: size(70) },
}));
