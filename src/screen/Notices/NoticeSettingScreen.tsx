import { Button } from '#/common/button/Button';
import { SettingList } from '#/common/list/SettingList';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { useLoad } from '#/core/loading/useLoad';
import { useOptimisticSwitch } from '#/core/loading/useOptimisticSwitch';
import { isLost, type Reply } from '#/core/request/client';
import { findOutcome } from '#/core/request/findOutcome';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { defaultConfig, loadConfig } from './notifyConfig';

const switches = {
  enableSystemNotify: { title: 'system_message_bar', flip: 'toggleSystemNotify' },
  enableAINotify: { title: 'ai_message_bar', flip: 'toggleAINotify' },
  enableSceneNotify: { title: 'scene_push_notify', flip: 'toggleSceneNotify' },
} as const;

type Config = typeof defaultConfig;
type Source = { data?: Config; update: (change: (config: Config) => Config) => void };

/** The service can only flip a switch. So the app looks first how it stands: another phone may have flipped it. */
function useMessageSwitch({ data, update }: Source, field: keyof typeof switches) {
  const t = useText();
  const { title, flip } = switches[field];

  async function turn(on: boolean) {
    const isDone = async (silent: boolean) => (await loadConfig({ silent }))[field] === on;
    const ifLost = findOutcome(async () => ((await isDone(true)) ? {} : undefined));
    if (!(await isDone(false))) await ServiceApi[flip]({}, { ifLost });
    update((last) => ({ ...last, [field]: on }));
  }

  const toggle = useOptimisticSwitch((data ?? defaultConfig)[field], (on) =>
    turn(on).then(
      () => toast(t('operation_success')),
      // Without an answer nobody knows, and the request has said so.
      (reason: Reply) => isLost(reason) || toast(t('operation_failed')),
    ),
  );
  return { title: t(title), disabled: !data, toggle };
}

export default function NoticeSettingScreen() {
  const t = useText();
  const source = useLoad(loadConfig, [], { shows: 'quietHours' });
  const { enable, startTime, endTime } = (source.data ?? defaultConfig).quietHours;

  const quietRow = {
    title: t('message_immunity'),
    value: enable ? `${startTime}-${endTime}` : t('turn_off'),
    disabled: !source.data,
    onPress: () => goTo('NoticeDisturbScreen'),
  };
  const switchRows = [
    useMessageSwitch(source, 'enableSystemNotify'),
    useMessageSwitch(source, 'enableAINotify'),
    useMessageSwitch(source, 'enableSceneNotify'),
  ];
  return (
    <BasePage headerTitle={t('message_settings')}>
      <SettingList groups={[{ rows: [quietRow] }, { rows: switchRows }]}>
        {source.failed && !source.data ? <Button small kind="quiet" label={t('重试')} onPress={source.reload} /> : null}
      </SettingList>
    </BasePage>
  );
}
