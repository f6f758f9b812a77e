import { useRef, useState } from 'react';
import { SettingList } from '#/common/list/SettingList';
import { clockWheels } from '#/common/overlay/pickerData';
import { pickPositions } from '#/common/overlay/pickPositions';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { NotLoaded } from '#/common/page/NotLoaded';
import { getSecForTime, timeHandle } from '#/core/format/time';
import { useLoad } from '#/core/loading/useLoad';
import { isLost, type Reply } from '#/core/request/client';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { loadConfig, type QuietHours } from './notifyConfig';

const ends = [
  { title: 'start_time', field: 'startTime' },
  { title: 'end_time', field: 'endTime' },
] as const;

/** The service takes all three values. The others may have been changed on another phone. */
async function save(part: Partial<QuietHours>) {
  const hours = { ...(await loadConfig()).quietHours, ...part };
  const { enable, startTime, endTime } = hours;
  await ServiceApi.setNoDisturbConfig({ enable, startSec: getSecForTime(startTime), endSec: getSecForTime(endTime) });
  return hours;
}

export default function NoticeDisturbScreen() {
  const t = useText();
  const accepted = useLoad(async (options) => (await loadConfig(options)).quietHours, [], { shows: 'quietHours' });
  return (
    <BasePage headerTitle={t('message_immunity')}>
      {accepted.data ? <Editor stored={accepted.data} onSaved={(next) => accepted.update(() => next)} /> : <NotLoaded {...accepted} />}
    </BasePage>
  );
}

function Editor({ stored, onSaved }: { stored: QuietHours; onSaved: (hours: QuietHours) => void }) {
  const t = useText();
  const [pending, setPending] = useState<QuietHours>();
  const requests = useRef({ sent: 0, accepted: 0 });
  const unanswered = useRef<Partial<QuietHours>>({});
  const hours = pending ?? stored;

  async function change(part: Partial<QuietHours>) {
    requests.current.sent += 1;
    const request = requests.current.sent;
    unanswered.current = { ...unanswered.current, ...part };
    setPending({ ...hours, ...part });
    // Without an answer it may be saved all the same, and the request has said so.
    let isUnknown = false;
    const saved = await save(unanswered.current).catch((reason: Reply) => void (isUnknown = isLost(reason)));
    if (saved && request > requests.current.accepted) {
      requests.current.accepted = request;
      onSaved(saved);
    }
    if (request === requests.current.sent) {
      setPending(undefined);
      unanswered.current = {};
    }
    if (!isUnknown) toast(saved ? `${t('operation_success')}！` : t('operation_failed'));
  }

  async function pickTime({ title, field }: (typeof ends)[number]) {
    const chosen = await pickPositions(t(title), hours[field].split(':').map(Number), clockWheels(t));
    if (chosen) await change({ [field]: chosen.map(timeHandle).join(':') });
  }

  const toggle = { value: hours.enable, onChange: (enable: boolean) => change({ enable }) };
  const times = ends.map((end) => ({
    title: t(end.title),
    value: hours[end.field],
    disabled: !hours.enable,
    onPress: () => pickTime(end),
  }));
  return <SettingList groups={[{ rows: [{ title: t('message_immunity'), toggle }] }, { rows: times }]} />;
}
