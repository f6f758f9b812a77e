import { SettingList } from '#/common/list/SettingList';
import { useText } from '#/locales/text';
import { setCategoryScreenShowBgSource, useCategoryScreenShowBgSource } from './settings';

export default function CategoryShowBgSourceSetting() {
  const t = useText();
  const toggle = { value: useCategoryScreenShowBgSource(), onChange: setCategoryScreenShowBgSource };
  return <SettingList groups={[{ rows: [{ title: t('show_category_background_image'), toggle }] }]} />;
}
