import { SettingList } from '#/common/list/SettingList';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';

export default function SceneSetting() {
  const t = useText();
  const { data, loading, reload } = useLoad(() => ServiceApi.getSceneConfig({}));
  if (!data) return <NotLoaded loading={loading} reload={reload} />;
  return (
    <SettingList
      groups={[
        data.showVariable && { rows: [{ title: t('variable'), onPress: () => goTo('VariableScreen') }] },
        data.showMusicClip && { rows: [{ title: t('combined_music_fragment'), onPress: () => goTo('MusicFragmentList') }] },
      ]}
    />
  );
}
