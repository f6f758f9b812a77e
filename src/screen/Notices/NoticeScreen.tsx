import { CardColumns } from '#/common/list/SettingList';
import { BasePage } from '#/common/page/BasePage';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { NoticeCard } from './NoticeCard';

export default function NoticeScreen() {
  const t = useText();
  return (
    <BasePage
      headerTitle={t('notify')}
      headerRight={[{ text: t('message_settings'), iconName: 'common_setting_new', onPress: () => goTo('NoticeSettingScreen') }]}
    >
      <CardColumns
        cards={[
          <NoticeCard key="system" picture="home/system_notice" title={t('system_message')} onPress={() => goTo('SystemNoticeScreen')} />,
          <NoticeCard key="scenes" picture="home/scene_log" title={t('combined_scene_log')} onPress={() => goTo('SceneLogScreen')} />,
        ]}
      />
    </BasePage>
  );
}
