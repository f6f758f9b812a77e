import { useState } from 'react';
import { toast } from '#/common/overlay/toast';
import { applyWrites, type Write } from '#/core/home/control';
import { useText, type TextKey } from '#/locales/text';
import type { FunEditorProps } from '../request';

/**
 * What is chosen so far, from `value` on. Value and name change together, so that the scene never names one song and plays another.
 * `missing` is said when nothing is chosen.
 */
export function useDraft({ deviceId, funValName = '', sync, save }: FunEditorProps, value: string, missing: TextKey) {
  const t = useText();
  const [draft, setDraft] = useState({ value, name: value && funValName });
  return {
    ...draft,
    choose: (newValue: string, name: string) => setDraft({ value: newValue, name }),
    /** The device follows, if the user wants that. */
    chooseWrite(write: Write, name: string) {
      setDraft({ value: String(write.value), name });
      if (sync) applyWrites(deviceId, [write]);
    },
    /** A better `name` may have been found since. */
    confirm: (name = draft.name) => (draft.value ? save(draft.value, name) : toast(t(missing), 'center')),
  };
}
