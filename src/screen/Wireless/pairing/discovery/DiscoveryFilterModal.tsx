import { useState } from 'react';
import { chipOf, ChipSection, type ChipOption } from '#/common/input/ChipSection';
import { ChipSheet } from '#/common/input/ChipSheet';
import { toggled } from '#/common/input/toggled';
import { asDialog, show } from '#/common/overlay/show';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { DiscoveryFilter } from './rules';

const ALL = '';

export const askDiscoveryFilter = (current: DiscoveryFilter) =>
  show<DiscoveryFilter>((close) => <DiscoveryFilterModal defaultValue={current} okHandler={close} />, asDialog).answer;

function DiscoveryFilterModal({
  defaultValue,
  okHandler,
}: {
  defaultValue: DiscoveryFilter;
  okHandler: (filter: DiscoveryFilter) => void;
}) {
  const t = useText();
  const [filter, setFilter] = useState(defaultValue);
  const { data: categories } = useLoad((options) => ServiceApi.getFilterCategories({}, options), [], { retries: true });

  const section = (list: keyof DiscoveryFilter, title: string, options: ChipOption[]) => (
    <ChipSection
      title={title}
      options={[{ value: ALL, label: t('all') }, ...options]}
      chosen={filter[list].length > 0 ? filter[list] : [ALL]}
      onPress={(value) => setFilter({ ...filter, [list]: value === ALL ? [] : toggled(filter[list], value) })}
    />
  );

  return (
    <ChipSheet name={t('filter')} height={800} onReset={() => setFilter({ netState: [], category: [] })} onOK={() => okHandler(filter)}>
      {section('netState', t('入网状况'), [
        { value: 'w1', label: t('未入网') },
        { value: 'w2', label: t('已入网') },
        { value: 'w3', label: t('其他家庭') },
      ])}
      {categories?.length ? section('category', t('设备分类'), categories.map(chipOf)) : null}
    </ChipSheet>
  );
}
