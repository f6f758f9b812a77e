import { SettingList } from '#/common/list/SettingList';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';

export default function SkillManageScreen() {
  const t = useText();
  return <SettingList groups={[{ rows: [{ title: t('circadian_rhythm'), onPress: () => goTo('CircRhythmScreen') }] }]} />;
}
