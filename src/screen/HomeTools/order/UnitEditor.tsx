import type { ReactNode } from 'react';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useText } from '#/locales/text';
import { MasonryDragSortGrid } from '../grid/MasonryDragSortGrid';
import { useDone } from '../useDone';
import { ActionBar, type BarAction } from './ActionBar';
import type { EditedList } from './useEditedList';

type Props<Item> = {
  list: EditedList<Item>;
  /** One runs at a time, and none while nothing is ticked. Without them the page has no bar. */
  actions?: readonly BarAction[];
  /** The number of ticks unless given. */
  title?: string;
  doneText?: string;
  sortable?: boolean;
  /** For a card that is a button. */
  onButton?: () => void;
  /** Shown instead of the list while it loads. */
  waiting?: ReactNode;
};

/** The page on which cards are ticked and dragged, with a bar of actions below. */
export function UnitEditor<Item>({ list, actions, title, doneText, sortable = true, onButton, waiting }: Props<Item>) {
  const t = useText();
  const done = useDone();
  const oneAtATime = useOneAtATime();
  const { kind, items, ticks, ticked } = list;

  const act = ({ run }: BarAction) => (ticked.length ? oneAtATime(async () => run()) : toast(t('select_data_first'), 'center'));

  return (
    <BasePage
      headerTitle={title ?? t('combined_selected_value1_term', { value1: ticked.length })}
      headerRight={[{ text: doneText ?? t('complete'), onPress: done }]}
    >
      {waiting ??
        (items.length ? (
          <MasonryDragSortGrid
            kind={kind}
            dataSource={items}
            ticks={ticks}
            onClickItem={(item) => (kind.isButton?.(item) ? onButton?.() : list.toggle(item))}
            onDragEnd={sortable ? (next) => void list.reorder(next) : undefined}
          />
        ) : (
          <CommonEmptyView type="device" title={t('no_data')} />
        ))}
      {actions ? <ActionBar actions={actions} onAction={act} /> : null}
    </BasePage>
  );
}
