import { lazy, Suspense, type ReactNode } from 'react';
import { CommonListLoading } from '../page/CommonListLoading';
import type { Props } from './DragSortGridView';

const Grid = lazy(() => import('./DragSortGridView')) as <Item>(props: Props<Item>) => ReactNode;

/** A scrolling list or grid of equal cells that a long press lifts and moves. It draws every cell: keep it to some dozens. */
export const DragSortGrid = <Item,>(props: Props<Item>) => (
  <Suspense fallback={<CommonListLoading />}>
    <Grid {...props} />
  </Suspense>
);
