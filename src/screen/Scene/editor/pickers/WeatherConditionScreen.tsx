import { SettingList } from '#/common/list/SettingList';
import { pickPositions } from '#/common/overlay/pickPositions';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { LoadFailed } from '#/common/page/LoadFailed';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { getCompareName, getFunNameToValMap } from '#/device/funs';
import { useText } from '#/locales/text';
import { useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import type { SceneFunInfo } from '#/service/ai.types';
import { ConditionType } from '../form/enums';

/** Names and values in the wheel's order. An object puts names such as "5" before "-5", so a range is sorted again. */
function valuesOf(fun: SceneFunInfo) {
  const values = Object.entries(getFunNameToValMap(fun));
  return values.sort(([, a], [, b]) => (typeof a === 'number' && typeof b === 'number' ? a - b : 0));
}

export default function WeatherConditionScreen({ params }: { params: ParamsOf<'WeatherConditionScreen'> }) {
  const t = useText();
  const { structId, sceneType, fromType } = params;
  const edited = params.items;
  const answer = useAnswer<'WeatherConditionScreen'>();
  const { data, loading, failed, reload } = useLoad(() =>
    ServiceApi.getConFunInfo({ kind: ConditionType.Weather, conditionId: '', structId, sceneType, fromType }),
  );

  async function pick(fun: SceneFunInfo) {
    const { funNo, funNoName, lstCompareType = [] } = fun;
    const codes = lstCompareType.filter((code) => getCompareName(code, t));
    const values = valuesOf(fun);
    if (codes.length === 0 || values.length === 0) return;
    const start =
      edited?.funNo === funNo
        ? [codes.indexOf(edited.compareType ?? 0), values.findIndex(([, value]) => String(value) === edited.funVal)]
        : [];
    const rows = await pickPositions(funNoName, start, [codes.map((code) => getCompareName(code, t)), values.map(([name]) => name)]);
    const compareType = codes[rows?.[0] ?? -1];
    const chosen = values[rows?.[1] ?? -1];
    if (compareType !== undefined && chosen)
      void answer({ compareType, funNo, funNoName, funVal: String(chosen[1]), funValName: chosen[0] });
  }

  if (loading) return <CommonListLoading />;
  if (failed) return <LoadFailed retry={reload} />;
  if (!data?.lstFun?.length) return <CommonEmptyView type="common" title={t('no_data')} />;
  return (
    <SettingList groups={data.lstFun.map((fun) => ({ rows: [{ title: fun.funNoName, arrow: false, onPress: () => void pick(fun) }] }))} />
  );
}
