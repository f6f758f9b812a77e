import { SettingList } from '#/common/list/SettingList';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';

/** What gateways run without the cloud. */
export default function LogicDistributeSetting() {
  const t = useText();
  return (
    <SettingList
      groups={[
        { rows: [{ title: t('bind_localization'), onPress: () => goTo('LogicDistributeBindSetting') }] },
        { rows: [{ title: t('scene_localization'), onPress: () => goTo('LogicDistributeSceneSetting') }] },
      ]}
    />
  );
}
