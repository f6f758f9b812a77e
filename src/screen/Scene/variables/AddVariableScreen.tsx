import { useState } from 'react';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { SettingList } from '#/common/list/SettingList';
import { askText } from '#/common/overlay/askText';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { checkTrueOrFalse, isNumber, sleep } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { adminOnly } from '#/core/home/rights';
import { useDeviceFunValMap } from '#/core/home/values';
import { useCreation } from '#/core/loading/useCreation';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow, useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { useUnsavedDraft } from '#/navigation/useUnsavedDraft';
import { signedNumberKeyboard } from '#/platform/keyboard';
import type { SceneVariable } from '#/service/ai.types';
import { valueText } from './assignment';
import { CURRENT_VAL, readDate, typeNameOf, typeNames, typeOf, VarType } from './values';
import { pickDate, pickText } from './wheels';

/** The service needs a moment before it lists a new variable. */
const SETTLE_MS = 2000;

export default function AddVariableScreen({ params: { uuid, editNow } }: { params: ParamsOf<'AddVariableScreen'> }) {
  return uuid ? <StoredVariable uuid={uuid} showsValue={checkTrueOrFalse(editNow)} /> : <NewVariable />;
}

type Accepts = (name: string) => Promise<boolean>;

const askName = (value: string, accepts?: Accepts) =>
  askScreen('ModifyParamScreen', { title: textNow('combined_variable_name'), value, placeholder: textNow('please_enter') }, { accepts });

function NewVariable() {
  const t = useText();
  const leave = useLeave();
  const oneAtATime = useOneAtATime();
  const [varName, setVarName] = useState('');
  const [varType, setVarType] = useState(0);
  useUnsavedDraft({ varName, varType });

  const create = useCreation(
    async (options) => {
      const { lst = [] } = await ServiceApi.getVariableList({}, options);
      return lst.map(({ uuid, name }) => ({ id: uuid, name }));
    },
    { settleMs: SETTLE_MS },
  );

  async function pickType() {
    const row = await pickText('combined_variable_type', typeNames, varType - 1);
    if (row !== undefined) setVarType(row + 1);
  }

  async function pickName() {
    const name = await askName(varName);
    if (name !== undefined) setVarName(name);
  }

  async function save() {
    if (!varName || !varType) return toast(t('please_fill_in_all_information'));
    const isAdded = await create({ name: varName, varType }, async (options) =>
      ServiceApi.addVariable({ varType, varName }, options).then(() => sleep(SETTLE_MS)),
    );
    if (!isAdded) return;
    toast(t('add_success'));
    leave();
  }

  const typeRow = { title: t('combined_variable_type'), value: varType ? t(typeNameOf({ varType })) : '', onPress: () => void pickType() };
  const nameRow = { title: t('combined_variable_name'), value: varName, onPress: () => void pickName() };
  return (
    <SettingList groups={[{ rows: [nameRow, typeRow] }]}>
      <Button label={t('save')} onPress={() => oneAtATime(save)} />
    </SettingList>
  );
}

async function askValue(varType: number, shown: string) {
  const title = 'combined_variable_current_value';
  if (varType === VarType.Date) return (await pickDate(readDate(shown)))?.getTime().toString();
  if (varType === VarType.Boolean) {
    const row = await pickText(title, ['true', 'false'], Number(shown === 'false' || shown === textNow('false')));
    return row === undefined ? undefined : row === 0;
  }
  function accepts(text: string) {
    if (varType !== VarType.Number || isNumber(text)) return true;
    toast(textNow('请输入数字'), 'center');
    return false;
  }
  const keyboardType = varType === VarType.Number ? signedNumberKeyboard : undefined;
  return askText({ title: textNow(title), value: shown, required: true, accepts, keyboardType });
}

function StoredVariable({ uuid, showsValue }: { uuid: string; showsValue: boolean }) {
  const t = useText();
  const find = async (): Promise<SceneVariable | undefined> =>
    (await ServiceApi.getVariableList({})).lst?.find((each) => each.uuid === uuid);
  const { data: variable, loading, reload, update } = useLoad(find, [uuid]);
  const val = useDeviceFunValMap(uuid)[CURRENT_VAL];
  if (!variable) return <NotLoaded loading={loading} reload={reload} />;

  const varType = typeOf(variable);
  const shown = val === undefined ? String(variable.currentVal ?? '') : valueText(t, varType, { operation: 0, val, fromDevice: false });

  async function rename(current: string) {
    const name = await askName(current, (text) => isAccepted(ServiceApi.modifyDeviceName({ deviceId: uuid, name: text })));
    if (name === undefined) return;
    update((last) => last && { ...last, name });
    toast(t('combined_modify_successfully'));
  }

  async function editValue() {
    const value = await askValue(varType, shown);
    if (value === undefined) return;
    if (await applyWrites(uuid, [{ funNo: CURRENT_VAL, value }]).sent) toast(t('combined_modify_successfully'));
  }

  const rows = [
    { title: t('combined_variable_name'), value: variable.name, onPress: adminOnly(() => rename(variable.name)) },
    { title: t('combined_variable_type'), value: t(typeNameOf(variable)) },
    showsValue && { title: t('combined_variable_current_value'), value: shown, onPress: () => void editValue() },
  ];
  return <SettingList groups={[{ rows }]} />;
}
