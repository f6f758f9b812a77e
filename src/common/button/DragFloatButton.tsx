import { useRef, useState } from 'react';
import { View, type GestureResponderEvent } from 'react-native';
import { within } from '#/core/format/check';
import { useText } from '#/locales/text';
import { swallowClick } from '#/platform/strayClick';
import { useWindow } from '#/platform/window';
import { makeStyles, useTheme } from '#/theme/theme';
import { CommonImage } from '../display/CommonImage';
import { usePagerLock } from '../slider/pagerLock';
import { touchOf } from '../slider/touchOf';
import { Press } from './Press';

type Props = {
  onClick: () => void;
  /** What a screen reader says, "Add" unless given. */
  label?: string;
  /** From the bottom of its container to the button's upper edge, in points. Less in a low window, whose upper end has other buttons. */
  top?: number;
};

const TOP = 200;
/** For the end of a list whose rows have buttons: it can then be scrolled until the button covers none of them. In points. */
export const ADD_BUTTON_ROOM = TOP + 20;
/** Distance from the right edge, in points. */
const MARGIN = 20;
/** A thumb that taps slips by a few points. */
const SLIP = 6;

/** The add button that floats over a list. It can be dragged off what it covers. */
export function DragFloatButton({ onClick, label, top: highest = TOP }: Props) {
  const styles = useStyles();
  const t = useText();
  const side = useTheme().size(120);
  const window = useWindow();
  const lockPager = usePagerLock();
  const [room, setRoom] = useState({ width: window.width, height: window.height });
  const top = Math.min(highest, room.height * 0.4);
  const [offset, setOffset] = useState({ x: 0, y: 0 });
  const grip = useRef<{ finger: GestureResponderEvent['nativeEvent']; offset: typeof offset }>(undefined);
  const kept = ({ x, y }: typeof offset) => ({
    x: within(x, { min: side + MARGIN - room.width, max: 10 }),
    y: within(y, { min: top - room.height, max: 40 }),
  });
  const { x, y } = kept(offset);

  function travel(event: GestureResponderEvent) {
    const now = touchOf(event, grip.current?.finger.identifier);
    const from = grip.current?.finger ?? now;
    return { x: now.pageX - from.pageX, y: now.pageY - from.pageY };
  }
  function letGo() {
    grip.current = undefined;
    lockPager(false);
    swallowClick();
  }

  function click() {
    // A browser also reports a mouse that was pressed elsewhere and moves over the button.
    grip.current = undefined;
    onClick();
  }

  return (
    <View style={styles.room} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)}>
      <View
        style={[styles.place, { bottom: top - side, transform: [{ translateX: x }, { translateY: y }] }]}
        onStartShouldSetResponderCapture={({ nativeEvent }) => {
          grip.current = { finger: nativeEvent, offset: { x, y } };
          return false;
        }}
        onMoveShouldSetResponderCapture={(event) => Math.hypot(travel(event).x, travel(event).y) > SLIP}
        onResponderGrant={() => {
          lockPager(true);
          return true;
        }}
        onResponderMove={(event) => {
          const distance = travel(event);
          if (grip.current) setOffset({ x: grip.current.offset.x + distance.x, y: grip.current.offset.y + distance.y });
        }}
        onResponderRelease={letGo}
        onResponderTerminate={letGo}
      >
        <Press aria-label={label ?? t('add')} onPress={click}>
          <CommonImage name="common/add_dark" style={styles.picture} />
        </Press>
      </View>
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  room: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
  place: { position: 'absolute', right: MARGIN, touchAction: 'none' },
  picture: { width: size(120), height: size(120) },
}));
