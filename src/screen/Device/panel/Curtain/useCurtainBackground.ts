import { useEffect } from 'react';
import { checkIsNight } from '#/core/format/time';
import { isCurtain } from '#/device/curtainDrawing';
import { useTheme } from '#/theme/theme';
import { useIsLow } from '#/theme/useScreenScale';
import { usePageDevice } from '../../page/context';

/** Puts the view from the window behind a curtain's page, by day or by night. `ink` is the colour of words on that page. */
export function useCurtainBackground() {
  const { theme, scheme } = useTheme();
  const device = usePageDevice();
  const { changeBg } = device;
  const isLow = useIsLow();
  const hasView = isCurtain(device);
  useEffect(() => {
    if (!hasView) return;
    const view = checkIsNight() ? 'panel/curtain/night' : 'panel/curtain/day';
    changeBg?.(undefined, isLow ? `${view}_wide` : view);
    return () => changeBg?.();
  }, [changeBg, hasView, isLow, scheme]);
  return { hasView, ink: hasView ? theme.white : theme.textDefault };
}
