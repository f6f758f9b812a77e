import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, View, type NativeScrollEvent } from 'react-native';
import { Button } from '#/common/button/Button';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { ServiceApi } from '#/core/request/ServiceApi';
import { usePages } from '#/core/loading/usePages';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { makeStyles, useLook } from '#/theme/theme';
import { usePageDevice } from '../context';
import { entriesOf, logLines, type LogEntry, type LogLine } from './logLines';
import { TimelineLine } from './TimelineLine';

const pageSize = 50;

/** With `funNo` the values of that function, without it all that happened to the device. */
type Subject = { deviceId: string; funNo?: string };

async function loadPage({ deviceId, funNo }: Subject, pageNo: number) {
  const page = (items: LogEntry[], total = 0) => ({ items, more: items.length > 0 && pageNo * pageSize < total });
  if (!deviceId) return page([]);
  if (funNo) {
    const rows = await ServiceApi.getDeviceStatLog4Page({ deviceId, pageNo, pageSize, funNo });
    return page(rows?.list ?? [], rows?.total);
  }
  const days = await ServiceApi.getTriggerLog4Page({ deviceId, pageNo, pageSize });
  return page(entriesOf(days?.list ?? []), days?.total);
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
  const styles = useStyles();
  const t = useText();
  const { theme } = useLook();
  const list = useRef<FlashListRef<LogLine>>(null);
  const { items, loading, loadingMore, failed, reload, loadMore } = usePages(
    (pageNo) => loadPage({ deviceId, funNo }, pageNo),
    [deviceId, funNo],
  );
  const lines = logLines(items, t);

  const left = useRef(false);
  const startAgain = useEffectEvent(() => {
    list.current?.scrollToTop({ animated: false });
    void reload();
  });
  useEffect(() => {
    if (inFront && left.current) startAgain();
    left.current = !inFront;
  }, [inFront]);

  // Only a scroll asks for more, so that neither a short list nor a failure chains requests.
  function onScroll({ contentOffset, contentSize, layoutMeasurement: { height } }: NativeScrollEvent) {
    if (!failed && contentSize.height - contentOffset.y - height < height / 10) loadMore();
  }

  if (lines.length === 0) {
    // The values of a function come under the loading overlay.
    if (loading) return funNo ? null : <CommonListLoading />;
    const title = t(failed ? 'loadFailed' : 'NoData_nolog');
    return <CommonEmptyView type={failed ? 'net' : 'log'} title={title} btnText={t('refresh')} onPress={() => void reload()} />;
  }
  return (
    <PullToRefresh loading={loading} onRefresh={reload}>
      <FlashList
        ref={list}
        role="list"
        aria-label={t('log')}
        data={lines}
        keyExtractor={({ key }) => key}
        getItemType={({ type }) => type}
        renderItem={({ item }) => <TimelineLine line={item} />}
        // New rows come in at the top, and are to be seen.
        maintainVisibleContentPosition={{ disabled: true }}
        onScroll={({ nativeEvent }) => onScroll(nativeEvent)}
        ListFooterComponent={
          <View style={styles.foot}>
            {loadingMore ? <ActivityIndicator aria-label={t('loading_tip')} color={theme.logo} /> : null}
            {failed ? <Button small kind="quiet" label={t('重试')} onPress={loadMore} /> : null}
          </View>
        }
      />
    </PullToRefresh>
  );
}

const useStyles = makeStyles((_, size) => ({ foot: { height: size(160), alignItems: 'center' } }));
