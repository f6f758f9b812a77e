import type { FlashListRef } from '@shopify/flash-list';
import type { ComponentProps, Ref } from 'react';
import { PagedList } from '#/common/list/PagedList';
import { TimelineDay, TimelineRow } from '#/common/list/Timeline';
import { useText } from '#/locales/text';
import { logLines, type LogEntry, type LogLine } from './logLines';

type Props = Pick<ComponentProps<typeof PagedList<LogLine>>, 'pages' | 'empty' | 'threshold'> & {
  entries: readonly LogEntry[];
  /** By a row's text. */
  dotColor?: (text: string) => string;
  ref?: Ref<FlashListRef<LogLine>>;
};

/** A log in pages, day by day. */
export function LogList({ entries, dotColor, ...list }: Props) {
  const t = useText();
  return (
    <PagedList
      {...list}
      aria-label={t('log')}
      data={logLines(entries, t)}
      keyExtractor={({ key }) => key}
      getItemType={({ type }) => type}
      renderItem={({ item }) =>
        item.type === 'day' ? (
          <TimelineDay date={item.date} weekday={item.weekday} />
        ) : (
          <TimelineRow text={item.text} time={item.time} lastOfDay={item.lastOfDay} dotColor={dotColor?.(item.text)} />
        )
      }
    />
  );
}
