// Not `DragSortGrid`: that is a scrolling list of its own, and too slow for a scene of a hundred actions.
import { useIsFocused } from '@react-navigation/native';
import { memo, startTransition, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { ReorderHandle } from '#/common/list/ReorderHandle';
import { useTouchHold } from '#/platform/touchHold';
import type { SceneResultItem } from '#/service/ai.types';
import { makeStyles, useLook } from '#/theme/theme';
import { colors } from '../colors';
import { ROW_HEIGHT } from '../rows/ItemRow';
import { SceneActionRow, type ActionRowProps } from '../rows/SceneActionRow';
import { useRowDrag } from './useRowDrag';

/** So many rows render at once. The others follow in batches that don't hold up scrolling. */
const FIRST_ROWS = 12;
const BATCH = 4;

function useRenderedCount(count: number) {
  const [rendered, setRendered] = useState(FIRST_ROWS);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused || rendered >= count) return;
    const frame = requestAnimationFrame(() => startTransition(() => setRendered(rendered + BATCH)));
    return () => cancelAnimationFrame(frame);
  }, [isFocused, rendered, count]);
  return rendered;
}

/** Actions in the order in which they run. A long press lifts one to move it. */
export function SceneActionSortList({ actions, ...shared }: Omit<ActionRowProps, 'action'> & { actions: SceneResultItem[] }) {
  const rowHeight = useLook().size(ROW_HEIGHT);
  const count = actions.length;
  const rendered = useRenderedCount(count);
  const view = useRef<View>(null);
  const { gesture, lifted, shiftOf } = useRowDrag(count, rowHeight, shared.list.move);
  useTouchHold(view, lifted !== undefined);
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View ref={view} collapsable={false} style={{ height: count * rowHeight }}>
        {actions.slice(0, rendered).map((action, index) => (
          <SortableRow
            key={action.randomId}
            {...shared}
            action={action}
            index={index}
            count={count}
            shift={shiftOf(index)}
            isLifted={index === lifted}
          />
        ))}
      </View>
    </GestureDetector>
  );
}

type RowProps = ActionRowProps & { index: number; count: number; shift: number; isLifted: boolean };

const SortableRow = memo(function SortableRow({ index, count, shift, isLifted, ...row }: RowProps) {
  const styles = useStyles();
  return (
    <View style={[isLifted && styles.lifted, shift !== 0 && { transform: [{ translateY: shift }] }]}>
      <SceneActionRow {...row} />
      <ReorderHandle name={row.action.name} index={index} count={count} onMove={(to) => row.list.move(index, to)} />
    </View>
  );
});

const useStyles = makeStyles(colors, (theme, size) => ({
  lifted: { zIndex: 1, marginLeft: -size(30), paddingLeft: size(30), backgroundColor: theme.liftedRow },
}));
