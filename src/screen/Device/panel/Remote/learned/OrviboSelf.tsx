import { NotLoaded } from '#/common/page/NotLoaded';
import { applyWrites } from '#/core/home/control';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { getDeviceFunConfig } from '#/device/funs';
import { useOnReturn } from '#/navigation/useOnReturn';
import { toFunKey } from '#/service/funKey';
import type { LearnedFunction } from '#/service/studyDevice';
import { usePageDevice } from '../../../page/context';
import { LearnedGrid } from './LearnedGrid';

const CODE = 'custom_code';

/** Keys that the device brings itself, or that its maker's cloud names. */
export default function OrviboSelf() {
  const device = usePageDevice();
  const deviceId = device.uuid;
  const isOwn = device.pageType === 'mf_self';
  const { data, loading, reload, reloadSilently } = useLoad(
    async (options): Promise<{ funs?: LearnedFunction[] }> => (isOwn ? {} : ServiceApi.getSelfDefineFuns({ deviceId }, options)),
    [deviceId, isOwn],
    { shows: 'learnedKeys' },
  );
  useOnReturn(reloadSilently);
  if (!data) return <NotLoaded loading={loading} reload={reload} />;

  const names = device.mapFunValShowNames?.[CODE];
  const codes = (getDeviceFunConfig(device, CODE)?.validVals ?? []).map((funVal) => ({ funNo: CODE, funVal, funName: names?.[funVal] }));
  const keys = (isOwn ? codes : (data.funs ?? [])).map(({ funNo = '', funVal = '', funName = '' }) => ({
    name: funName,
    press: () => applyWrites(deviceId, [{ funNo: toFunKey(funNo), value: funVal }]),
  }));
  return <LearnedGrid keys={keys} />;
}
