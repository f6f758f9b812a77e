import { use, useRef, useState } from 'react';
import { Text, View, type GestureResponderEvent } from 'react-native';
import { AppIcon, hasIcon } from '#/common/display/AppIcon';
import { HoldContext } from '#/common/slide/hold';
import { useText } from '#/locales/text';
import type { MatrixChannel } from '#/service/videoMatrix';
import { makeStyles, useLook } from '#/theme/theme';
import { inputNumbered } from './useMatrixChannels';

/** In points, from the window's corner. */
type Finger = { x: number; y: number };

type Props = {
  channel: MatrixChannel;
  onLift: () => void;
  onMove: (finger: Finger) => void;
  onDrop: (finger: Finger) => void;
  onCancel: () => void;
  /** It was chosen without a finger. */
  onAsk: () => void;
};

const fingerOf = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => ({ x: pageX, y: pageY });

/** An input that follows the finger, and returns to its place. */
export function InputTile({ channel, onLift, onMove, onDrop, onCancel, onAsk }: Props) {
  const styles = useStyles();
  const { theme, size } = useLook();
  const t = useText();
  const holdPagers = use(HoldContext);
  const from = useRef<Finger>({ x: 0, y: 0 });
  const [by, setBy] = useState<Finger>();
  const { deviceId, iconIndex, channelName, channelNo } = channel;
  const name = channelName || inputNumbered(t, channelNo);

  function end() {
    holdPagers(false);
    setBy(undefined);
  }
  const keys = {
    onKeyDown(event: KeyboardEvent) {
      if (['Enter', ' '].includes(event.key) && !event.repeat) onAsk();
    },
  };
  return (
    <View
      accessible
      role="button"
      aria-label={name}
      tabIndex={0}
      accessibilityActions={[{ name: 'activate' }]}
      onAccessibilityAction={onAsk}
      {...keys}
      style={[styles.cell, by && { zIndex: 1, transform: [{ translateX: by.x }, { translateY: by.y }] }]}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        from.current = fingerOf(event);
        holdPagers(true);
        setBy({ x: 0, y: 0 });
        onLift();
      }}
      onResponderMove={(event) => {
        const finger = fingerOf(event);
        setBy({ x: finger.x - from.current.x, y: finger.y - from.current.y });
        onMove(finger);
      }}
      onResponderRelease={(event) => {
        end();
        onDrop(fingerOf(event));
      }}
      onResponderTerminate={() => {
        end();
        onCancel();
      }}
    >
      <View style={[styles.tile, by && styles.lifted]}>
        <AppIcon
          name={!deviceId && iconIndex && hasIcon(iconIndex) ? iconIndex : 'icon_player_on'}
          size={size(60)}
          color={theme.textDefault}
        />
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  // In a browser nothing may scroll under the finger.
  cell: { width: '25%', padding: size(6), userSelect: 'none', touchAction: 'none' },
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
