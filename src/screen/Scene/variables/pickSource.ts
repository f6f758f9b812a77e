import { pickPositions } from '#/common/overlay/pickPositions';
import { toast } from '#/common/overlay/toast';
import { getDeviceCacheByDeviceId } from '#/core/home/devices';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { RowKind } from '#/screen/Pick/records/options';
import type { SceneTarget } from '#/service/ai.types';
import { FromType } from '../editor/form/enums';
import type { Assignment } from './assignment';
import { VarType } from './values';

const valueTypes: Partial<Record<number, number>> = { [VarType.Boolean]: 1, [VarType.Number]: 4, [VarType.Text]: 3 };

type Place = Pick<ParamsOf<'VariableAssignmentScreen'>, 'fromType' | 'sceneType'>;

async function pickFunction({ uuid, name, structId }: SceneTarget, varType: number, place: Place) {
  const fields = { ...place, kind: RowKind.device, structId, valueType: valueTypes[varType] };
  const response = await (place.fromType === FromType.Action
    ? ServiceApi.getActFunInfo({ ...fields, resultId: uuid })
    : ServiceApi.getConFunInfo({ ...fields, conditionId: uuid }));
  const funs = response.lstFun ?? [];
  if (funs.length === 0) {
    toast(textNow('no_available_function_points'));
    return undefined;
  }
  const names = funs.map(({ funNoName }) => funNoName);
  const fun = funs[(await pickPositions(name, [0], names))?.[0] ?? -1];
  const devId = getDeviceCacheByDeviceId(uuid)?.openDeviceId ?? '';
  return fun && { devId, funNo: fun.innerFunNo ?? '', name: `${name} ${fun.funNoName}` };
}

/** Asks for the device and the function whose value a variable takes. The device list stays open until both are chosen. */
export async function pickSource(varType: number, place: Place) {
  const offer = { ...place, type: RowKind.device, singleSelect: true };
  const texts = { title: textNow('select_device'), placeholderText: textNow('enter_device_name') };
  let source: Assignment['source'];
  await askScreen(
    'AutoSceneConditionSelectScreen',
    { ...offer, ...texts },
    {
      async accepts([device]) {
        if (!device) toast(textNow('please_select_device'));
        source = device && (await pickFunction(device, varType, place));
        return !!source;
      },
    },
  );
  return source;
}
