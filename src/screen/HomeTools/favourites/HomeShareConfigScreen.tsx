import { SettingList } from '#/common/list/SettingList';
import { BasePage } from '#/common/page/BasePage';
import { checkTrueOrFalse } from '#/core/format/check';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';

/** Leads to what a home sets up for all its members. */
export default function HomeShareConfigScreen({ params }: { params: ParamsOf<'HomeShareConfigScreen'> }) {
  const t = useText();
  const isAdmin = checkTrueOrFalse(params.isAdmin);
  return (
    <BasePage headerTitle={t('home_share_config')}>
      <SettingList
        groups={[
          { rows: [{ title: t('home_default_config'), onPress: () => goTo('HomePageDeviceConfigScreen', { isAdmin }) }] },
          isAdmin && { rows: [{ title: t('device_quick_config'), onPress: () => goTo('HomeDeviceQuickConfigScreen') }] },
        ]}
      />
    </BasePage>
  );
}
