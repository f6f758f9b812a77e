import { useEffect, useRef, type ReactElement } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { text } from '#/core/request/readers';
import { textNow } from '#/locales/text';
import { NativeModule } from '../../loader/native';
import { createEmitter } from '../emitter';
import { platform, scaleSize } from '../screen';
import { NoData, type NoDataProps } from '../view/NoData';
import { watchResourceIds } from './resourceIds';
import { LoadingFooter, RowList, type ListProps } from './RowList';
import { usePagedRows } from './usePagedRows';

/** Besides `refresh_<eventType>`, it carries `getData_<eventType>` with all rows after each page. */
export const ResourceListViewEmitter = createEmitter();

type Props<Row, Request> = ListProps<Row> &
  NoDataProps & {
    deviceId: string;
    /** The request for a page, or nothing to stop. */
    getResourceIdFunVal?: (page: number, pageSize: number) => Request | undefined;
    /** Has the device upload the page. `obj` is the upload's resource id. */
    downGetResource: (deviceId: string, request: Request) => Promise<{ obj?: unknown } | undefined>;
    getListByResourceId?: (resourceId: string) => Promise<readonly Row[] | undefined>;
    renderLoadMoreComponent?: () => ReactElement | null;
  };

/** A list whose pages a device uploads. The panel puts the device's `syncResource` into `useDeviceFunValMapStore`. */
export function ResourceListView<Row, Request>(given: Props<Row, Request>) {
  const { deviceId, getResourceIdFunVal, downGetResource, getListByResourceId, renderLoadMoreComponent, ...others } = given;
  const { renderItem, props, eventType, timeout = 10_000, pageSize = 20, supportLoadMore = true, ...emptyView } = others;

  const resourceIds = useRef<ReturnType<typeof watchResourceIds>>(undefined);
  useEffect(() => (resourceIds.current = watchResourceIds()).stop, []);

  async function load(page: number) {
    const request = getResourceIdFunVal?.(page, pageSize);
    const id = request == null ? '' : (text((await downGetResource(deviceId, request))?.obj) ?? '');
    await resourceIds.current?.arrivalOf(id);
    const items = (await getListByResourceId?.(id)) ?? [];
    return { items, more: items.length >= pageSize };
  }

  const { loaded, ...list } = usePagedRows<Row>(
    {
      load,
      timeout,
      supportLoadMore,
      onFailure: () => NativeModule.showShortToast?.(textNow('获取失败')),
      onEnd: () => NativeModule.showShortToast?.(textNow('暂无更多')),
      onPage: (rows) => ResourceListViewEmitter.emit(`getData_${eventType ?? ''}`, rows),
    },
    { enabled: !!getResourceIdFunVal, emitter: ResourceListViewEmitter, eventType },
  );

  const paddingTop = scaleSize(platform === 2 ? 103 : 112) - (Number(StyleSheet.flatten(props?.contentContainerStyle)?.paddingTop) || 0);
  const waiting = <ActivityIndicator size="large" color="#fff" style={{ width: '100%', paddingTop }} />;
  return (
    <RowList
      {...list}
      renderItem={renderItem}
      props={props}
      empty={loaded ? <NoData emptyType="data" {...emptyView} /> : waiting}
      footer={renderLoadMoreComponent ? renderLoadMoreComponent() : <LoadingFooter style={{ marginVertical: scaleSize(15) }} />}
    />
  );
}
