import { useEffect, useEffectEvent } from 'react';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { joinWords } from '#/locales/language';
import type { textNow } from '#/locales/text';
import { onNativeSignal } from '#/platform/nativeEvents';
import { usePageDevice } from '../../../page/context';

/** What is plugged into the page's matrix. Its settings can change that, here or in the native host. */
export function useMatrixChannels() {
  const deviceId = usePageDevice().uuid;
  const { data, reload } = useLoad((options) => ServiceApi.getVideoMatrixConfig({ deviceId }, options), [deviceId], {
    shows: 'settings',
    repeats: true,
  });
  const changed = useEffectEvent(reload);
  useEffect(() => onNativeSignal('DeviceConfigScreen', () => changed()), []);
  return data?.channelList ?? [];
}

/** What an input is called that has no name of its own. */
export const inputNumbered = (t: typeof textNow, no: string | number) => joinWords(t('video_input'), no);
