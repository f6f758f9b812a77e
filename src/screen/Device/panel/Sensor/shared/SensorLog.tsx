import { useRef } from 'react';
import { toast } from '#/common/ask/toast';
import { PagedList } from '#/common/list/PagedList';
import { TimelineDay, TimelineRow } from '#/common/list/Timeline';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { checkParseInt } from '#/core/format/check';
import { usePages } from '#/core/loading/usePages';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { logLines } from '../../../page/log/logLines';
import { PanelCard } from '../../kit/PanelCard';

/** The changes of one function, newest first. */
export function useSensorLog(deviceId: string, funNo: string, firstPage: number) {
  async function load(pageNo: number) {
    const page = deviceId ? await ServiceApi.getDeviceFunLogs({ deviceId, pageNo, pageSize: 20, funNo }) : undefined;
    return { items: page?.list ?? [], total: checkParseInt(page?.total), answered: checkParseInt(page?.currentPage) };
  }
  return usePages(load, [deviceId, funNo], { firstPage });
}

type Props = { log: ReturnType<typeof useSensorLog>; /** By a row's text. */ dotColor?: (text: string) => string };

/** A card that takes the rest of the page, with the log day by day. */
export function SensorLog({ log, dotColor }: Props) {
  const styles = useStyles();
  const t = useText();
  const { bottom } = useScreenScale();
  const lines = logLines(
    log.items.map((row) => ({ ...row, fromDesc: undefined })),
    t,
  );

  // Every scroll event near the end asks for more, and the user needs to hear only once that there is none.
  const toldEndOf = useRef<unknown>(undefined);
  function loadMore() {
    if (log.more || log.failed || log.loading) return log.loadMore();
    if (toldEndOf.current !== log.items) toast(t('combined_no_yet_more'));
    toldEndOf.current = log.items;
  }

  return (
    <PanelCard style={[styles.card, bottom > 0 && { marginBottom: bottom }]}>
      <PagedList
        pages={{ ...log, loadMore }}
        threshold={0.5}
        aria-label={t('log')}
        data={lines}
        keyExtractor={({ key }) => key}
        getItemType={({ type }) => type}
        renderItem={({ item }) =>
          item.type === 'day' ? (
            <TimelineDay date={item.date} weekday={item.weekday} />
          ) : (
            <TimelineRow text={item.text} time={item.time} lastOfDay={item.lastOfDay} dotColor={dotColor?.(item.text)} />
          )
        }
        empty={<CommonEmptyView type="log" title={t('no_data')} />}
      />
    </PanelCard>
  );
}

const useStyles = makeStyles((_, size) => ({ card: { flex: 1, paddingHorizontal: size(6), overflow: 'hidden' } }));
