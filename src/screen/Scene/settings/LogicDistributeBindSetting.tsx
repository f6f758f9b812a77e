import { SettingList } from '#/common/list/SettingList';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';

/** A key's binding is made local in its own panel's settings, so the first row leads to the wall panels. */
export default function LogicDistributeBindSetting() {
  const t = useText();
  return (
    <SettingList
      groups={[
        { rows: [{ title: t('bind_localization'), onPress: () => goTo('CategoryDetail', { id: '15' }) }] },
        { rows: [{ title: t('scene_localization'), onPress: () => goTo('LogicDistributeSceneSetting') }] },
      ]}
    />
  );
}
