// The rows of a template, and the devices that the user assigns to them.
import type { SceneTemplateDevice, SceneTemplateForm, SceneTemplateItemDetail, SceneTemplateRow } from '#/service/ai.types';
import { ConditionType, DelayTypeEnum, FromType, ResultTypeEnum } from '../editor/form/enums';

export const DataTag = { Devices: 1, Weather: 2, Scene: 3 } as const;

export type Row = SceneTemplateRow & { detail: SceneTemplateItemDetail };
/** What is shown of a row's detail or of an assigned device. */
export type Entry = Partial<Omit<SceneTemplateItemDetail, 'sort'>> & { resultId?: string; conditionId?: string };

export const rowsOf = (dataList: SceneTemplateRow[] = [], dataType?: number) =>
  dataList.filter((row): row is Row => !!row.detail && (dataType === undefined || row.detail.dataType === dataType));

export const isAssignable = ({ detail }: Row) => detail.dataTag === DataTag.Devices;
export const isRequired = ({ detail }: Row) => detail.requiredStatus === 1;
export const isAction = ({ detail }: Row) => detail.dataType === FromType.Action;

function listName(row: Row) {
  if (isAction(row)) return 'resultList';
  return row.detail.dataType === FromType.Trigger ? 'triggerList' : 'statusList';
}

/** A row's entries, each with its position in the stored list. A key stands for another row of `section`. */
export const entriesOf = (row: Row, section: Row[]) =>
  (row[listName(row)] ?? []).flatMap((stored, position) => {
    const named = ({ detail }: Row) => [detail.id, detail.dataKey, detail.templateId].some((key) => key && key === stored);
    const found = typeof stored === 'string' ? section.find(named) : stored;
    const entry: Entry | undefined = found && 'detail' in found ? found.detail : found;
    return entry ? [{ entry, position }] : [];
  });

export const lacksDevices = (form: SceneTemplateForm) =>
  [form, ...(form.children ?? [])].some(({ dataList }) =>
    rowsOf(dataList).some(
      (row) => isAssignable(row) && isRequired(row) && entriesOf(row, rowsOf(dataList, row.detail.dataType)).length === 0,
    ),
  );

export const assignedDevices = (form: SceneTemplateForm) =>
  [form, ...(form.children ?? [])].flatMap(({ dataList }) =>
    rowsOf(dataList).flatMap((row) => entriesOf(row, []).flatMap(({ entry }) => entry.deviceId || [])),
  );

function assignedItem(row: Row, { deviceId, deviceName, iconIndex = '', desc, homeStructId, deviceCategoryId = '' }: SceneTemplateDevice) {
  const { funNo = '', funNoName = '', funVal = '', funValName = '', funShowType = '' } = row.detail;
  const { logicDistributedTaskTag = null, nameI18nKey = null, valI18nKey = null, varType = null } = row.detail;
  const { delayTime, sort = null, waitResult = 0, compareType = 0 } = row.detail;
  const device = { iconIndex, name: deviceName, desc, deviceId, deviceName, structId: homeStructId, categoryId: deviceCategoryId };
  const fun = { funNo, funNoName, funVal, funValName, funShowType, logicDistributedTaskTag, nameI18nKey, valI18nKey, varType };
  const timing = { delayType: DelayTypeEnum.BeginFirstStart, delayTime: delayTime || 0, sort, waitResult };
  const test = { compareType, protocol: 0, resolveType: null, funValContinueTime: null };
  return isAction(row)
    ? { uuid: '', ...device, ...fun, resultType: ResultTypeEnum.Device, resultId: deviceId, resultKey: '', ...timing }
    : { uuid: '', ...device, ...fun, conditionType: ConditionType.Device, conditionId: deviceId, conditionKey: '', ...test };
}

function withList(form: SceneTemplateForm, row: Row, list: unknown[]): SceneTemplateForm {
  const changed = <State extends { dataList: SceneTemplateRow[] }>(state: State): State => ({
    ...state,
    dataList: state.dataList.map((each) => (each.detail === row.detail ? { ...each, [listName(row)]: list } : each)),
  });
  return { ...changed(form), children: form.children?.map(changed) };
}

export const withDevices = (form: SceneTemplateForm, row: Row, devices: SceneTemplateDevice[]) =>
  withList(
    form,
    row,
    devices.map((device) => assignedItem(row, device)),
  );

export const withoutEntry = (form: SceneTemplateForm, row: Row, position: number) =>
  withList(
    form,
    row,
    (row[listName(row)] ?? []).filter((_, index) => index !== position),
  );
