import { useState } from 'react';
import { SettingCard } from '#/common/list/SettingList';
import { choose } from '#/common/overlay/choose';
import { toast } from '#/common/overlay/toast';
import { useCreation } from '#/core/loading/useCreation';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { useLeave } from '#/navigation/useLeave';
import { useUnsavedDraft } from '#/navigation/useUnsavedDraft';
import { FormPage } from '../FormPage';
import { askName } from '../names';
import { useCityPicker } from './useCityPicker';

/** A type's position is its `structType`. */
const houseTypes = ['别墅', '平层'] as const;

export default function AddHomeScreen() {
  const t = useText();
  const leave = useLeave();
  const pickDistrict = useCityPicker(t('combined_select_home_location'));
  const [form, setForm] = useState({ structType: 1, homeName: '', cityId: '', cityName: '', addDefaultStruct: true });
  useUnsavedDraft(form);
  const create = useCreation(async (options) => {
    const { lst } = await ServiceApi.getFamilyHomeManageList({}, options);
    return lst.map(({ homeId, homeName }) => ({ id: homeId, name: homeName }));
  });
  const change = (part: Partial<typeof form>) => setForm((before) => ({ ...before, ...part }));
  const types = houseTypes.map((key, value) => ({ label: t(key), value }));

  async function chooseType() {
    const structType = await choose(t('房屋类型'), types);
    if (structType !== undefined) change({ structType });
  }

  async function save() {
    if (!form.homeName) return toast(t('combined_please_enter_home_name'), 'center');
    if (!form.cityId) return toast(t('combined_please_select_home_location'), 'center');
    const isDone = await create({ ...form, name: form.homeName }, async (options) => ServiceApi.addHome(form, options));
    if (!isDone) return;
    toast(t('operation_success'));
    leave();
  }

  return (
    <FormPage okText={t('create')} onOk={save}>
      <SettingCard rows={[{ title: t('房屋类型'), value: types[form.structType]?.label, onPress: () => void chooseType() }]} />
      <SettingCard
        rows={[
          {
            title: t('family_name'),
            value: form.homeName || t('combined_please_enter_home_name'),
            onPress: () => askName('home', form.homeName, (homeName) => change({ homeName })),
          },
          {
            title: t('family_location'),
            value: form.cityName || t('combined_please_select_home_location'),
            onPress: () => pickDistrict(form, change),
          },
        ]}
      />
      <SettingCard
        rows={[
          {
            title: t('是否创建默认房间'),
            toggle: { value: form.addDefaultStruct, onChange: (addDefaultStruct) => change({ addDefaultStruct }) },
          },
        ]}
      />
    </FormPage>
  );
}
