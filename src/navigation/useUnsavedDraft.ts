import { useState } from 'react';
import { contentOf } from '#/core/format/content';
import { useUnsavedChanges } from './useUnsavedChanges';

/** `useUnsavedChanges` for a form that keeps what is entered in its own state: `draft` is all of it, from the first drawing on. */
export function useUnsavedDraft(draft: object) {
  const [opened] = useState(() => contentOf(draft));
  useUnsavedChanges(() => contentOf(draft) !== opened);
}
