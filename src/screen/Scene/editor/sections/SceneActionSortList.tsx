// Not `DragSortGrid`: that is a scrolling list of its own, and too slow for a scene of a hundred actions.
import { memo, useRef } from 'react';
import { View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { ReorderHandle } from '#/common/list/ReorderHandle';
import { useTouchHold } from '#/platform/touchHold';
import type { SceneResultItem } from '#/service/ai.types';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { ROW_HEIGHT } from '../rows/ItemRow';
import { ActionOutline, SceneActionRow, type ActionRowProps } from '../rows/SceneActionRow';
import { useFullRows } from './useFullRows';
import { useRowDrag } from './useRowDrag';

/** Actions in the order in which they run. A long press lifts one to move it. */
export function SceneActionSortList({ actions, ...shared }: Omit<ActionRowProps, 'action'> & { actions: SceneResultItem[] }) {
  const rowHeight = useTheme().size(ROW_HEIGHT);
  const count = actions.length;
  const view = useRef<View>(null);
  const isFull = useFullRows(actions, view, rowHeight);
  const { gesture, lifted, shiftOf } = useRowDrag(count, rowHeight, shared.list.move);
  useTouchHold(view, lifted !== undefined);
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View ref={view} collapsable={false}>
        {actions.map((action, index) =>
          isFull(action, index) || index === lifted ? (
            <SortableRow
              key={action.randomId}
              {...shared}
              action={action}
              index={index}
              count={count}
              shift={shiftOf(index)}
              isLifted={index === lifted}
            />
          ) : (
            <ActionOutline key={action.randomId} action={action} shift={shiftOf(index)} />
          ),
        )}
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
