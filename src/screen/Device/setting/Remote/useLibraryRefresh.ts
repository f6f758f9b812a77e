import { useEffect, useState } from 'react';
import { toast } from '#/common/overlay/toast';
import { useFun } from '#/core/home/useFun';
import { useFunChange } from '#/core/home/useFunChange';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';

/** How long a player has to say how many films it found. */
const LIMIT = 4000;

/** For the whole app: no player is asked while another one may still be at it. */
let freeAt = 0;

/** Has a player look for new films. It answers with their number in place of the "true" that it was sent. */
export function useLibraryRefresh(device: DeviceRecord) {
  const t = useText();
  const { send } = useFun(device, 'refreshlib');
  const [running, setRunning] = useState(false);

  useFunChange(device.uuid, 'refreshlib', (count) => {
    if (!running || count === 'true') return;
    toast(t('refresh_movire_tip', { count }), 'center');
    freeAt = 0;
    setRunning(false);
  });
  useEffect(() => {
    if (!running) return;
    const timer = setTimeout(() => setRunning(false), LIMIT);
    return () => clearTimeout(timer);
  }, [running]);

  function start() {
    if (Date.now() < freeAt) return toast(t('combined_refreshing_please_wait'));
    freeAt = Date.now() + LIMIT;
    setRunning(true);
    send(true);
  }
  return { running, start };
}
