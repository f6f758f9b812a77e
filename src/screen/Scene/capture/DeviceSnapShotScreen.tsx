import { useState } from 'react';
import { SettingList } from '#/common/list/SettingList';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { askScreen, useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { IdsTick } from './IdsTick';

/** Lights, air conditioning, floor heating, fresh air and curtains. */
const capturable = new Set(['10', '6', '7', '8', '12']);

/** Asks of which categories the devices' present values become a scene's actions. */
export default function DeviceSnapShotScreen({ params }: { params: ParamsOf<'DeviceSnapShotScreen'> }) {
  const t = useText();
  const answer = useAnswer<'DeviceSnapShotScreen'>();
  const { data, loading, reload } = useLoad(() => ServiceApi.getCategoryList({}));
  const [chosen, onChange] = useState<string[]>([]);
  const categories = (data?.list ?? []).map(({ uuid, name }) => ({ id: uuid, name })).filter(({ id }) => capturable.has(id));
  const all = categories.map(({ id }) => id);

  function next() {
    const categoryIds = all.filter((id) => chosen.includes(id)).join(',');
    if (!categoryIds) return toast(t('combined_please_select_category'));
    const accepts = (structIds: string) => answer({ tempId: 'snapshot_category_device', categoryIds, structIds });
    void askScreen('LightRoomSelect', params, { accepts });
  }

  const row = (name: string | undefined, ids: string[]) => <IdsTick key={`${name} ${ids.join()}`} {...{ name, ids, chosen, onChange }} />;
  return (
    <BasePage headerTitle={t('device_type')} headerRight={[{ text: t('ok1'), onPress: next }]}>
      {data ? (
        <SettingList groups={[{ rows: [row(t('select_all'), all), ...categories.map(({ id, name }) => row(name, [id]))] }]} />
      ) : (
        <NotLoaded loading={loading} reload={reload} />
      )}
    </BasePage>
  );
}
