import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { LoadOptions } from '#/core/loading/useLoad';
import { usePages } from '#/core/loading/usePages';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { usePageDevice } from '../context';
import { LogList } from './LogList';
import { entriesOf, type LogEntry, type LogLine } from './logLines';

const pageSize = 50;

/** With `funNo` the values of that function, without it all that happened to the device. */
type Subject = { deviceId: string; funNo?: string };

async function loadPage({ deviceId, funNo }: Subject, pageNo: number, options: LoadOptions) {
  const page = (items: LogEntry[], total = 0) => ({ items, more: items.length > 0 && pageNo * pageSize < total });
  if (!deviceId) return page([]);
  if (funNo) {
    const rows = await ServiceApi.getDeviceStatLog4Page({ deviceId, pageNo, pageSize, funNo }, options);
    return page(rows.list, rows.total);
  }
  const days = await ServiceApi.getTriggerLog4Page({ deviceId, pageNo, pageSize }, options);
  return page(entriesOf(days.list), days.total);
}

type Props = {
  /** As a screen of its own. */
  params?: ParamsOf<'DeviceLog'>;
  /** As a tab of the device's page: whether it is the one in front. */
  frontTag?: boolean;
};

/** A device's log, day by day. */
export default function Journal({ params, frontTag = true }: Props) {
  const { uuid } = usePageDevice();
  // A swipe that only peeks at the tab asks for nothing.
  const [seen, setSeen] = useState(frontTag);
  if (frontTag && !seen) setSeen(true);
  return seen ? <Log deviceId={params?.deviceId ?? uuid} funNo={params?.funNo} inFront={frontTag} /> : <CommonListLoading />;
}

function Log({ deviceId, funNo, inFront }: Subject & { inFront: boolean }) {
  const t = useText();
  const list = useRef<FlashListRef<LogLine>>(null);
  const pages = usePages((pageNo, options) => loadPage({ deviceId, funNo }, pageNo, options), [deviceId, funNo]);
  const { items, loading, reload } = pages;

  const left = useRef(false);
  const startAgain = useEffectEvent(() => {
    list.current?.scrollToTop({ animated: false });
    void reload();
  });
  useEffect(() => {
    if (inFront && left.current) startAgain();
    left.current = !inFront;
  }, [inFront]);

  // The values of a function come under the loading overlay.
  if (funNo && loading && items.length === 0) return null;
  return (
    <LogList
      ref={list}
      pages={pages}
      entries={items}
      empty={<CommonEmptyView type="log" title={t('NoData_nolog')} btnText={t('refresh')} onPress={() => void reload()} />}
    />
  );
}
