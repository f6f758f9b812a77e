import { useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import { SearchFilterBar, type SearchHandle } from '#/common/input/SearchFilterBar';
import { BasePage } from '#/common/page/BasePage';
import { NotLoaded } from '#/common/page/NotLoaded';
import { TabBar } from '#/common/page/TabBar';
import { adminOnly } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { WirelessDevices } from '#/service/wireless';
import { firstStep, offerWaysToAdd } from './addMenu';
import { isFiltering, listed, noFilter, type Query } from './filter';
import { askWirelessFilter } from './WirelessListFilterModal';
import { WirelessSections } from './WirelessSections';

/** The wireless devices and groups of the home, and the way to new ones. */
export default function WirelessDeviceListScreen() {
  const t = useText();
  const { data, loading, reload, refresh } = useLoad((options) => ServiceApi.getWirelessDevices({}, options), [], { shows: 'devices' });
  const [tab, setTab] = useState(0);
  const [asked, setAsked] = useState<{ of?: WirelessDevices; query: Query }>();
  const searchBar = useRef<SearchHandle>(null);

  // What was asked before the list came holds for the first answer. Each later one ends a search and a filter, so that nothing new stays
  // out of sight.
  const [first, setFirst] = useState(data);
  if (!first && data) setFirst(data);
  const query = asked && (asked.of ?? first) === data ? asked.query : { filter: noFilter };
  const shown = useRef(data);
  useEffect(() => {
    shown.current = data;
    if (data !== first) searchBar.current?.clearText();
  }, [data, first]);
  /** A new list may have come while the user was choosing. */
  const ask = (next: Query) => setAsked({ of: shown.current, query: next });

  async function filter() {
    const chosen = await askWirelessFilter(query.filter);
    if (chosen) ask({ filter: chosen });
  }

  const { devices, groups } = listed(data ?? {}, query);
  // Not while a search or a filter hides them.
  const isEmpty = tab === 0 && !data?.deviceList?.length;
  // What may be added is only known with the list.
  const addButton = data && {
    text: t('add'),
    iconName: 'common_create' as const,
    onPress: adminOnly((button: View) => offerWaysToAdd(button, data)),
  };
  return (
    <BasePage showHomeBg headerTitle={t('无线设备')} headerRight={addButton && [addButton]}>
      <SearchFilterBar
        ref={searchBar}
        placeholderText={t('enter_search_content')}
        filtering={isFiltering(query.filter)}
        select={filter}
        searchEnd={() => {}}
        onType={(search) => ask({ ...query, search })}
      />
      <TabBar large names={[t('device_list'), t('设备组')]} index={tab} onIndex={setTab} />
      {data ? (
        <WirelessSections
          key={tab}
          records={tab === 0 ? devices : groups}
          refresh={refresh}
          first={isEmpty ? firstStep(data) : undefined}
        />
      ) : (
        <NotLoaded loading={loading} reload={reload} />
      )}
    </BasePage>
  );
}
