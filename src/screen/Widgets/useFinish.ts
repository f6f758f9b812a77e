import { useRef } from 'react';
import { toast } from '#/common/overlay/toast';
import { useText } from '#/locales/text';
import type { WidgetFields, WidgetKind, WidgetParams } from './config';
import { finishConfigureActivity, saveWidgetConfig } from './storage';

/** The two ways out of an editor. The window is told to end once; while a save runs, its outcome decides. */
export function useFinish(params: WidgetParams, kind: WidgetKind) {
  const t = useText();
  const isEnding = useRef(false);
  return {
    /** Without fields, nothing was chosen. */
    save: async (fields: WidgetFields | undefined) => {
      if (isEnding.current) return;
      isEnding.current = true;
      if (fields && (await saveWidgetConfig(params, kind, fields))) return finishConfigureActivity(true);
      isEnding.current = false;
      toast(t('failed_save'));
    },
    leave: () => {
      if (isEnding.current) return;
      isEnding.current = true;
      finishConfigureActivity();
    },
  };
}
