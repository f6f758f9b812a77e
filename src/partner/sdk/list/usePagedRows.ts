import { useEffect, useRef, useState } from 'react';
import type { FlatList } from 'react-native';
import type { Emitter } from '../emitter';
import { useMemoizedFn } from '../hooks';
import { createPagedRows, noRows, type Rows, type RowSource } from './pagedRows';

type Options = {
  /** Without a source of rows nothing is requested. */
  enabled: boolean;
  /** The event `refresh_<eventType>` on this emitter refreshes the list and scrolls it to the top. */
  emitter: Emitter;
  eventType?: string;
};

/** Returns the properties of a `RowList`. */
export function usePagedRows<Row>(source: RowSource<Row>, { enabled, emitter, eventType }: Options) {
  const [state, setState] = useState<Rows<Row>>(noRows);
  const latestSource = useMemoizedFn(() => source);
  const [paged] = useState(() => createPagedRows(latestSource, setState));
  const listRef = useRef<FlatList<Row>>(null);

  useEffect(() => {
    if (enabled) paged.start();
    return paged.stop;
  }, [enabled, paged]);

  useEffect(() => {
    if (!enabled || !eventType) return undefined;
    function refresh() {
      paged.refresh();
      listRef.current?.scrollToOffset({ offset: 0, animated: false });
    }
    emitter.on(`refresh_${eventType}`, refresh);
    return () => emitter.off(`refresh_${eventType}`, refresh);
  }, [enabled, emitter, eventType, paged]);

  return { ...state, listRef, onRefresh: enabled ? paged.refresh : undefined, onLoadMore: enabled ? paged.loadMore : undefined };
}
