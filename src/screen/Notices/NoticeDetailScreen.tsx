import { SettingList } from '#/common/list/SettingList';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { jumpScreen } from '#/core/links/jumpScreen';

/** What the cameras captured during one run of a scene. */
export default function NoticeDetailScreen({ params: { logId } }: { params: ParamsOf<'NoticeDetailScreen'> }) {
  const t = useText();
  const detail = useLoad(() => ServiceApi.getSceneTriggerLogDetail({ logId }), [logId]);
  if (detail.loading || detail.failed) return <NotLoaded {...detail} />;

  const { showYsSnapshot, ysSnapshotNum = 0, ysSnapshotUrl = '', showYsPlayback, ysPlaybackUrlList = [] } = detail.data ?? {};
  const card = (title: string, link: string) => ({ rows: [{ title, onPress: () => jumpScreen(link) }] });
  const photos = showYsSnapshot && card(t('take_photo_num', { count: ysSnapshotNum }), ysSnapshotUrl);
  const recordings = showYsPlayback ? ysPlaybackUrlList.map((link) => card(t('playback_record2'), link)) : [];
  return <SettingList groups={[photos, ...recordings]} />;
}
