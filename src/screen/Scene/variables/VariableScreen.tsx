import { useState } from 'react';
import { DragFloatButton } from '#/common/button/DragFloatButton';
import { SearchFilterBar } from '#/common/input/SearchFilterBar';
import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { SwipeRow } from '#/common/list/SwipeRow';
import { toast } from '#/common/overlay/toast';
import { PageBody } from '#/common/page/PageBody';
import { adminOnly } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { useAnswer, useIsAsked } from '#/navigation/askScreen';
import { pushAndWait, type ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import type { SceneVariable } from '#/service/ai.types';
import { useTheme } from '#/theme/theme';
import { confirmDeletion, RecordList } from '../list/RecordList';
import { useAddButtonTop } from '../list/useAddButtonTop';
import { colors } from './colors';
import { typeNameOf } from './values';

/** The home's variables: to pick one for a scene, or to manage them. */
export default function VariableScreen() {
  const t = useText();
  const { theme } = useTheme(colors);
  const top = useAddButtonTop();
  const manages = !useIsAsked();
  const answer = useAnswer<'VariableScreen'>();
  const [varName, setVarName] = useState('');
  const load = useLoad(async (options) => (await ServiceApi.getVariableList({ varName }, options)).lst ?? [], [varName], {
    shows: 'variables',
  });
  useHeader({ title: manages ? t('variable') : undefined });

  const openForm = (params: ParamsOf<'AddVariableScreen'>) => void pushAndWait('AddVariableScreen', params).then(() => load.reload());

  function open(variable: SceneVariable) {
    if (manages)
      void pushAndWait('DeviceDetail', { title: variable.name, deviceId: variable.uuid, fromType: 'sceneSetting' }).then(() =>
        load.reload(),
      );
    else void answer(variable);
  }

  async function remove({ uuid }: SceneVariable) {
    if (!(await confirmDeletion()) || !(await isAccepted(ServiceApi.delVariable({ uuid })))) return;
    toast(t('del_success'));
    load.update((variables) => variables.filter((each) => each.uuid !== uuid));
  }

  const row = (variable: SceneVariable) => (
    <Card>
      <SwipeRow
        name={variable.name}
        right={[
          {
            text: t('edit'),
            backgroundColor: theme.editButton,
            onPress: () => openForm({ uuid: variable.uuid, editNow: manages, title: t('combined_modify_variable') }),
          },
          { text: t('delete'), type: 'delete', onPress: adminOnly(() => remove(variable)) },
        ]}
      >
        <ListSettingItem
          title={variable.name}
          explain={t(typeNameOf(variable))}
          value={String(variable.currentVal ?? '')}
          onPress={() => open(variable)}
        />
      </SwipeRow>
    </Card>
  );

  const add = adminOnly(() => openForm({ title: t('combined_add_variable') }));
  return (
    <PageBody>
      <SearchFilterBar placeholderText={t('search')} searchEnd={setVarName} />
      <RecordList items={load.data} load={load} keyOf={({ uuid }) => uuid} row={row} onAdd={add} />
      <DragFloatButton top={top} onClick={add} />
    </PageBody>
  );
}
