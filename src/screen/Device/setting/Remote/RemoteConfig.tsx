import { NotLoaded } from '#/common/page/NotLoaded';
import { SettingList } from '#/common/list/SettingList';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useOnReturn } from '#/navigation/useOnReturn';
import { KeyBindingRow } from './KeyBindingRow';

/** What one key of a scene remote is bound to. */
export default function RemoteConfig({ params }: { params: ParamsOf<'RemoteConfig'> }) {
  const t = useText();
  const { deviceId, funNo, funVal } = params;
  const config = useLoad(
    (options) => ServiceApi.getCommonRemoteKeyHasBindDTO({ deviceId, funNo, funVal }, options),
    [deviceId, funNo, funVal],
    { shows: 'scenes' },
  );
  useOnReturn(config.reloadSilently);
  if (!config.data) return <NotLoaded loading={config.loading} reload={config.reload} />;
  const rows = (config.data.list ?? []).map((binding, index) => (
    <KeyBindingRow
      key={index}
      binding={binding}
      title={(funVal ? binding.funNoName : binding.funValName) ?? ''}
      editorTitle={t('combined_bind_scene')}
    />
  ));
  return <SettingList groups={[{ rows }]} />;
}
