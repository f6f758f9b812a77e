import { SettingList } from '#/common/list/SettingList';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { required } from '#/core/request/accepted';
import { askScreen, useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';

/** Asks which light template fills a scene's actions. */
export default function LightConditionScreen({ params: { structId } }: { params: ParamsOf<'LightConditionScreen'> }) {
  const answer = useAnswer<'LightConditionScreen'>();
  const { data, loading, reload } = useLoad(() => required(ServiceApi.getSceneTempList({ structId })), [structId]);
  if (!data) return <NotLoaded loading={loading} reload={reload} />;
  const open = (tempId: string) => askScreen('LightRoomSelect', { structId }, { accepts: (structIds) => answer({ tempId, structIds }) });
  return (
    <SettingList
      groups={Object.entries(data).map(([tempId, name]) => ({
        rows: [{ title: name, arrow: false, onPress: () => void open(tempId) }],
      }))}
    />
  );
}
