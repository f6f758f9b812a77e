import { toast } from '#/common/ask/toast';
import { Button } from '#/common/button/Button';
import { SettingList } from '#/common/list/SettingList';
import { BasePage } from '#/common/page/BasePage';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { defaultConfig, loadConfig } from './notifyConfig';

const switches = [
  { title: 'system_message_bar', field: 'enableSystemNotify', operation: 'toggleSystemNotify' },
  { title: 'ai_message_bar', field: 'enableAINotify', operation: 'toggleAINotify' },
  { title: 'scene_push_notify', field: 'enableSceneNotify', operation: 'toggleSceneNotify' },
] as const;

export default function NoticeSettingScreen() {
  const t = useText();
  const { data, failed, reload, update } = useLoad(loadConfig, [], { shows: 'quietHours' });
  const config = data ?? defaultConfig;
  const { enable, startTime, endTime } = config.quietHours;
  // The requests carry no value, so a switch whose state is unknown could end up the wrong way round.
  const disabled = !data;

  async function toggle({ field, operation }: (typeof switches)[number]) {
    const flip = () => update((last) => ({ ...last, [field]: !last[field] }));
    flip();
    try {
      await ServiceApi[operation]();
      toast(t('operation_success'));
    } catch {
      flip();
      toast(t('operation_failed'));
    }
  }

  const quietRow = {
    title: t('message_immunity'),
    value: enable ? `${startTime}-${endTime}` : t('turn_off'),
    disabled,
    onPress: () => goTo('NoticeDisturbScreen'),
  };
  const switchRows = switches.map((row) => ({
    title: t(row.title),
    disabled,
    toggle: { value: config[row.field], onChange: () => toggle(row) },
  }));
  return (
    <BasePage headerTitle={t('message_settings')}>
      <SettingList groups={[{ rows: [quietRow] }, { rows: switchRows }]}>
        {failed ? <Button small kind="quiet" label={t('重试')} onPress={reload} /> : null}
      </SettingList>
    </BasePage>
  );
}
