import { useState } from 'react';
import { Button } from '#/common/button/Button';
import { SettingList } from '#/common/list/SettingList';
import { pickPositions } from '#/common/overlay/pickPositions';
import { toast } from '#/common/overlay/toast';
import { checkParseInt, isNumber } from '#/core/format/check';
import { getTimePickerData } from '#/core/format/time';
import { useText } from '#/locales/text';
import { askScreen, useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { signedNumberKeyboard } from '#/platform/keyboard';
import { FromType } from '../editor/form/enums';
import { CURRENT_TIME, durationParts, itemFields, NEGATE, operations, readAssignment, valueText, type Assignment } from './assignment';
import { pickSource } from './pickSource';
import { typeOf, VarType } from './values';
import { pickDate, pickText } from './wheels';

const methods = ['Input_assignment', 'Device_function_assignment'] as const;
const timeTypes = ['select_time', 'current_time'] as const;
const truths = ['true', 'false', 'negate'] as const;

/** Edits the value of a scene item about a variable. The item changes only when the user saves. */
export default function VariableAssignmentScreen({ params }: { params: ParamsOf<'VariableAssignmentScreen'> }) {
  const t = useText();
  const { item, fromType, sceneType } = params;
  const answer = useAnswer<'VariableAssignmentScreen'>();
  const [assignment, setAssignment] = useState(() => readAssignment(t, item));
  const { operation, val, fromDevice } = assignment;
  const varType = typeOf(item);
  const isAction = fromType === FromType.Action;
  const isDate = varType === VarType.Date;
  const isNow = isDate && val === CURRENT_TIME;
  const change = (fields: Partial<Assignment>) => setAssignment((last) => ({ ...last, ...fields }));

  async function pickOperation() {
    const ofDates = operations.slice(0, isNow ? 1 : 3);
    const next = await pickText('operation', isDate ? ofDates : operations, operation);
    if (next !== undefined && next !== operation) change({ operation: next, val: isDate ? '' : val });
  }

  async function pickMethod() {
    const row = await pickText('combined_variable_method', methods, Number(fromDevice));
    if (row === undefined || row === Number(fromDevice)) return;
    change({ fromDevice: row === 1, val: '', source: undefined, operation: operation === NEGATE ? 0 : operation });
  }

  async function pickTimeType() {
    const row = await pickText('combined_time_type', timeTypes, Number(isNow));
    if (row !== undefined && row !== Number(isNow)) change({ val: row === 1 ? CURRENT_TIME : '' });
  }

  async function pickTruth() {
    const row = await pickText('value', truths.slice(0, isAction ? 3 : 2), operation === NEGATE ? 2 : Number(val === 'false'));
    if (row !== undefined) change(row === 2 ? { operation: NEGATE, val: '' } : { operation: 0, val: truths[row] });
  }

  async function pickTime() {
    if (operation === 0) {
      const date = await pickDate(isNumber(val) ? new Date(Number(val)) : undefined);
      return date && change({ val: String(date.getTime()) });
    }
    const rows = await pickPositions(t('combined_select_time'), durationParts(checkParseInt(val)), getTimePickerData(48, t));
    if (rows) change({ val: String(rows.reduce((sum, row) => sum * 60 + row)) });
  }

  async function typeValue() {
    const wantsNumber = varType === VarType.Number;
    const toastMsg = t(wantsNumber ? 'combined_please_enter_number' : 'combined_please_enter_string');
    function accepts(text: string) {
      if (!wantsNumber || isNumber(text)) return true;
      toast(toastMsg, 'center');
      return false;
    }
    const keyboardType = wantsNumber ? signedNumberKeyboard : undefined;
    const field = { title: t(wantsNumber ? 'Number' : 'string'), value: val, placeholder: t('please_enter'), toastMsg, keyboardType };
    const text = await askScreen('ModifyParamScreen', field, { accepts });
    if (text !== undefined) change({ val: text });
  }

  async function pickDevice() {
    const source = await pickSource(varType, { fromType, sceneType });
    if (source) change({ source });
  }

  function editValue() {
    if (fromDevice) void pickDevice();
    else if (varType === VarType.Boolean) void pickTruth();
    else if (isDate) void pickTime();
    else void typeValue();
  }

  const save = () => {
    const fields = itemFields(t, varType, assignment);
    if (fields) void answer({ ...item, ...fields });
    else toast(t('please_fill_in_all_information'));
  };

  const calculates = isAction && (isDate || varType === VarType.Number);
  const hasTimeType = isAction && isDate && operation === 0;
  const rows = [
    { title: t('combined_variable_name'), value: item.name },
    calculates && { title: t('operation_method'), value: t(operations[operation] ?? 'no_operation'), onPress: () => void pickOperation() },
    !isDate && { title: t('combined_assignment_method'), value: t(methods[fromDevice ? 1 : 0]), onPress: () => void pickMethod() },
    hasTimeType && { title: t('combined_time_type'), value: t(timeTypes[isNow ? 1 : 0]), onPress: () => void pickTimeType() },
    !isNow && { title: t('value'), value: valueText(t, varType, assignment), onPress: editValue },
  ];
  return (
    <SettingList groups={[{ rows }]}>
      <Button label={t('save')} onPress={save} />
    </SettingList>
  );
}
