import { useEffect, useEffectEvent, useRef } from 'react';
import { joinWords } from '#/core/format/words';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { numbered } from '#/device/matrix';
import type { textNow } from '#/locales/text';
import { onNativeSignal } from '#/platform/nativeEvents';
import type { MatrixChannel } from '#/service/videoMatrix';
import { usePageDevice } from '../../../page/context';

/** What is plugged into the page's matrix. Its settings can change that, here or in the native host. */
export function useMatrixChannels() {
  const deviceId = usePageDevice().uuid;
  const known = useRef<readonly MatrixChannel[]>([]);
  const { data, reload } = useLoad(
    async (options) => {
      // An answer that names none keeps those that are known.
      const { channelList } = await ServiceApi.getVideoMatrixConfig({ deviceId }, options);
      known.current = numbered(channelList) ?? known.current;
      return known.current;
    },
    [deviceId],
    { shows: 'settings', retries: true },
  );
  const changed = useEffectEvent(reload);
  useEffect(() => onNativeSignal('DeviceConfigScreen', () => changed()), []);
  return data ?? [];
}

/** What an input is called that has no name of its own. */
export const inputNumbered = (t: typeof textNow, no: string | number) => joinWords(t('video_input'), no);
