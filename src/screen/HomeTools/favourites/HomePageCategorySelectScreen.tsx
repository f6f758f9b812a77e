import { NotLoaded } from '#/common/page/NotLoaded';
import { readUnits } from '#/core/home/readPages';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { UnitType } from '#/service/main';
import { UnitPicker } from './UnitPicker';

async function loadCategories() {
  const page = await ServiceApi.getCategoryList();
  return readUnits(page.list?.map((unit) => ({ type: UnitType.category, uuid: unit.uuid, unit }))) ?? [];
}

export default function HomePageCategorySelectScreen({ params }: { params: ParamsOf<'HomePageCategorySelectScreen'> }) {
  const t = useText();
  const answer = useAnswer<'HomePageCategorySelectScreen'>();
  const { data, failed, reload } = useLoad(loadCategories);
  const waiting = data ? undefined : <NotLoaded loading={!failed} reload={reload} />;
  return <UnitPicker ticked={params.selectedValue} onChoose={answer} title={t('category')} units={data ?? []} waiting={waiting} />;
}
