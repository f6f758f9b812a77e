import { useRef } from 'react';
import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import type { LoadOptions } from '#/core/loading/useLoad';
import { usePages } from '#/core/loading/usePages';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { makeStyles } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { LogList } from '../../../page/log/LogList';
import { PanelCard } from '../../kit/PanelCard';

/** The changes of one function, newest first. */
export function useSensorLog(deviceId: string, funNo: FunKey, firstPage: number) {
  async function load(pageNo: number, options: LoadOptions) {
    const page = deviceId ? await ServiceApi.getDeviceFunLogs({ deviceId, pageNo, pageSize: 20, funNo }, options) : undefined;
    return { items: page?.list ?? [], total: page?.total ?? 0, answered: page?.currentPage };
  }
  return usePages(load, [deviceId, funNo], { firstPage });
}

type Props = { log: ReturnType<typeof useSensorLog>; /** By a row's text. */ dotColor?: (text: string) => string };

/** A card that takes the rest of the page, with the log day by day. */
export function SensorLog({ log, dotColor }: Props) {
  const styles = useStyles();
  const t = useText();
  const { bottom } = useScreenScale();

  // Every scroll event near the end asks for more, and the user needs to hear only once that there is none.
  const toldEndOf = useRef<unknown>(undefined);
  function loadMore() {
    if (log.more || log.failed || log.loading) return log.loadMore();
    if (toldEndOf.current !== log.items) toast(t('combined_no_yet_more'));
    toldEndOf.current = log.items;
  }

  return (
    <PanelCard style={[styles.card, bottom > 0 && { marginBottom: bottom }]}>
      <LogList
        pages={{ ...log, loadMore }}
        threshold={0.5}
        entries={log.items.map((row) => ({ ...row, fromDesc: undefined }))}
        dotColor={dotColor}
        empty={<CommonEmptyView type="log" title={t('no_data')} />}
      />
    </PanelCard>
  );
}

const useStyles = makeStyles((_, size) => ({ card: { flex: 1, paddingHorizontal: size(6), overflow: 'hidden' } }));
