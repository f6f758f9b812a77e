import { useState } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { AppIcon, hasIcon } from '#/common/display/AppIcon';
import { NarrowText } from '#/common/display/NarrowText';
import { usePagerLock } from '#/common/slider/pagerLock';
import { useText } from '#/locales/text';
import type { MatrixChannel } from '#/service/videoMatrix';
import { makeStyles, useTheme } from '#/theme/theme';
import { inputNumbered } from './useMatrixChannels';

/** In points, from the window's corner. */
type Finger = { x: number; y: number };

type Props = {
  channel: MatrixChannel;
  onLift: () => void;
  onMove: (finger: Finger) => void;
  onDrop: (finger: Finger) => void;
  onCancel: () => void;
  /** Called when the input is chosen by a key or a screen reader. */
  onAsk: () => void;
};

const placeOf = ({ absoluteX: x, absoluteY: y }: { absoluteX: number; absoluteY: number }) => ({ x, y });

/** An input that follows the finger, and returns to its place. */
export function InputTile({ channel, onLift, onMove, onDrop, onCancel, onAsk }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const lockPager = usePagerLock();
  const [finger, setFinger] = useState<{ from: Finger; at: Finger }>();
  const { deviceId, iconIndex, channelName, channelNo } = channel;
  const name = channelName || inputNumbered(t, channelNo);

  // Only a gesture keeps a page that scrolls from taking the finger, on both systems.
  const drag = Gesture.Pan()
    .runOnJS(true)
    .minDistance(0)
    .maxPointers(1)
    .onBegin((event) => {
      lockPager(true);
      setFinger({ from: placeOf(event), at: placeOf(event) });
      onLift();
    })
    .onUpdate((event) => {
      setFinger((now) => now && { ...now, at: placeOf(event) });
      onMove(placeOf(event));
    })
    .onEnd((event, isDropped) => (isDropped ? onDrop(placeOf(event)) : onCancel()))
    .onFinalize(() => {
      lockPager(false);
      setFinger(undefined);
    });
  const shift = finger && [{ translateX: finger.at.x - finger.from.x }, { translateY: finger.at.y - finger.from.y }];
  const keys = {
    onKeyDown(event: KeyboardEvent) {
      if (['Enter', ' '].includes(event.key) && !event.repeat) onAsk();
    },
  };
  return (
    <GestureDetector gesture={drag} touchAction="none">
      <View
        accessible
        role="button"
        aria-label={name}
        tabIndex={0}
        accessibilityActions={[{ name: 'activate' }]}
        onAccessibilityAction={onAsk}
        {...keys}
        style={[styles.cell, finger && { zIndex: 1, transform: shift }]}
      >
        <View style={[styles.tile, finger && styles.lifted]}>
          <AppIcon
            name={!deviceId && iconIndex && hasIcon(iconIndex) ? iconIndex : 'icon_player_on'}
            size={size(60)}
            color={theme.textDefault}
          />
          <NarrowText width={138} numberOfLines={2} style={styles.name}>
            {name}
          </NarrowText>
        </View>
      </View>
    </GestureDetector>
  );
}

const useStyles = makeStyles((theme, size) => ({
  cell: { width: '25%', padding: size(6) },
  tile: {
    height: size(200),
    alignItems: 'center',
    justifyContent: 'center',
    gap: size(14),
    paddingHorizontal: size(8),
    borderRadius: size(30),
    borderWidth: size(2),
    borderColor: 'transparent',
    backgroundColor: theme.lightListCard,
    pointerEvents: 'none',
  },
  lifted: { borderColor: theme.logo },
  name: { textAlign: 'center', fontSize: size(26), color: theme.textDefault },
}));
