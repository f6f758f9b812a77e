import { StyleSheet, View } from 'react-native';
import { adjustable } from '../input/adjustable';

type Props = { name: string | undefined; index: number; count: number; onMove: (to: number) => void };

/** Lies unseen behind an item that can be dragged, for keyboards and screen readers: "up" moves the item towards the top. */
export function ReorderHandle({ name, index, count, onMove }: Props) {
  function move(steps: number) {
    const to = Math.min(count - 1, Math.max(0, index - steps));
    if (to !== index) onMove(to);
  }
  return (
    <View
      role="slider"
      aria-label={name}
      aria-valuemin={1}
      aria-valuemax={count}
      aria-valuenow={index + 1}
      {...adjustable(move)}
      style={styles.handle}
    />
  );
}

const styles = StyleSheet.create({ handle: { position: 'absolute', inset: 0, zIndex: -1 } });
