import { useState } from 'react';
import { chipOf, ChipSection, type ChipOption } from '#/common/input/ChipSection';
import { ChipSheet } from '#/common/input/ChipSheet';
import { toggled } from '#/common/input/toggled';
import { asDialog, show } from '#/common/overlay/show';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { noFilter, type WirelessListFilter } from './filter';

const ALL = '';

export const askWirelessFilter = (current: WirelessListFilter) =>
  show<WirelessListFilter>((close) => <WirelessListFilterModal defaultValue={current} okHandler={close} />, asDialog).answer;

type Props = { defaultValue: WirelessListFilter; okHandler: (filter: WirelessListFilter) => void };

function WirelessListFilterModal({ defaultValue, okHandler }: Props) {
  const t = useText();
  const [filter, setFilter] = useState(defaultValue);
  const { data: categories } = useLoad((options) => ServiceApi.getFilterCategories({}, options), [], { retries: true });
  const { data: networks } = useLoad((options) => ServiceApi.getNetList({}, options), [], { retries: true });

  const section = (list: 'netList' | 'category', title: string, options: ChipOption[] = []) =>
    options.length > 0 ? (
      <ChipSection
        title={title}
        options={[{ value: ALL, label: t('all') }, ...options]}
        chosen={filter[list].length > 0 ? filter[list] : [ALL]}
        onPress={(value) => setFilter({ ...filter, [list]: value === ALL ? [] : toggled(filter[list], value) })}
      />
    ) : null;

  const places = { all: t('all'), yes: t('已分配'), no: t('未分配') };
  return (
    <ChipSheet name={t('filter')} height={800} onReset={() => setFilter(noFilter)} onOK={() => okHandler(filter)}>
      {section(
        'netList',
        t('网络'),
        networks?.list?.map(({ netId, name = netId }) => ({ value: netId, label: name })),
      )}
      {section('category', t('设备分类'), categories?.map(chipOf))}
      <ChipSection
        single
        title={t('是否分配房间')}
        options={Object.entries(places).map(([value, label]) => ({ value, label }))}
        chosen={[filter.isSetRoom]}
        onPress={(value) => setFilter({ ...filter, isSetRoom: value as WirelessListFilter['isSetRoom'] })}
      />
    </ChipSheet>
  );
}
