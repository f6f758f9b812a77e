import { useRef, useState } from 'react';
import { pickPositions } from '#/common/ask/pickPositions';
import { toast } from '#/common/ask/toast';
import { SettingList } from '#/common/list/SettingList';
import { BasePage } from '#/common/page/BasePage';
import { LoadFailed } from '#/common/page/LoadFailed';
import { getSecForTime, timeHandle } from '#/core/format/time';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { callBack } from '#/navigation/callBack';
import type { ParamsOf } from '#/navigation/goTo';
import { defaultConfig, loadConfig, type QuietHours } from './notifyConfig';

const ends = [
  { title: 'start_time', field: 'startTime' },
  { title: 'end_time', field: 'endTime' },
] as const;

const isTime = (text: unknown): text is string => typeof text === 'string' && /^([01]\d|2[0-3]):[0-5]\d$/.test(text);

const wheel = (length: number, unit: string) => Array.from({ length }, (_, value) => timeHandle(value) + unit);

/** The service takes all three values. The others may have been changed on another phone. */
async function save(part: Partial<QuietHours>) {
  const hours = { ...(await loadConfig()).quietHours, ...part };
  const { enable, startTime, endTime } = hours;
  await ServiceApi.setNoDisturbConfig({ enable, startSec: getSecForTime(startTime), endSec: getSecForTime(endTime) });
  return hours;
}

export default function NoticeDisturbScreen({ params }: { params: ParamsOf<'NoticeDisturbScreen'> }) {
  const t = useText();
  const { enableNoDisturb, startTime, endTime, updateTime } = params;
  // A link's values are texts. They aren't what is stored, and the next tap would save them.
  const isGiven = typeof enableNoDisturb === 'boolean' && isTime(startTime) && isTime(endTime);
  const given = isGiven ? { enable: enableNoDisturb, startTime, endTime } : undefined;
  const accepted = useLoad(async () => given ?? (await loadConfig()).quietHours);
  const [pending, setPending] = useState<QuietHours>();
  const requests = useRef({ sent: 0, accepted: 0 });
  const unanswered = useRef<Partial<QuietHours>>({});
  const known = pending ?? accepted.data ?? given;
  const hours = known ?? defaultConfig.quietHours;

  async function change(part: Partial<QuietHours>) {
    requests.current.sent += 1;
    const own = requests.current.sent;
    unanswered.current = { ...unanswered.current, ...part };
    setPending({ ...hours, ...part });
    const saved = await save(unanswered.current).catch(() => undefined);
    if (saved && own > requests.current.accepted) {
      requests.current.accepted = own;
      accepted.update(() => saved);
      callBack(updateTime, saved.enable, saved.startTime, saved.endTime);
    }
    if (own === requests.current.sent) {
      setPending(undefined);
      unanswered.current = {};
    }
    toast(saved ? `${t('operation_success')}！` : t('operation_failed'));
  }

  async function pickTime({ title, field }: (typeof ends)[number]) {
    const wheels = [wheel(24, t('hour')), wheel(60, t('min'))];
    const chosen = await pickPositions(t(title), hours[field].split(':').map(Number), wheels);
    if (chosen) await change({ [field]: chosen.map(timeHandle).join(':') });
  }

  const toggle = { value: hours.enable, onChange: (enable: boolean) => change({ enable }) };
  const times = ends.map((end) => ({
    title: t(end.title),
    value: hours[end.field],
    disabled: !hours.enable,
    onPress: () => pickTime(end),
  }));
  return (
    <BasePage showLightBg headerTitle={t('message_immunity')}>
      {accepted.failed ? (
        <LoadFailed retry={accepted.reload} />
      ) : (
        <SettingList groups={[{ rows: [{ title: t('message_immunity'), disabled: !known, toggle }] }, { rows: times }]} />
      )}
    </BasePage>
  );
}
