import { systemAlert } from '#/common/ask/confirm';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { textNow, type TextKey } from '#/locales/text';

/** The request layer has shown a refusal already. Only a thrown error is left to report. */
export function logThrown(reason: unknown) {
  if (reason instanceof Error) console.warn(reason);
}

/** Runs one change at a time. A refused request ends the work, so what follows it runs only after a success. */
export function useChange() {
  const alone = useOneAtATime();
  return (work: () => Promise<unknown>) => alone(() => work().catch(logThrown));
}

export const deletionQuestion = (question: TextKey, title: TextKey = 'hint') => ({
  title: textNow(title),
  content: `${textNow(question)}？`,
  okText: textNow('ok1'),
  danger: true,
});

export const confirmRevoke = (title?: TextKey) => systemAlert(deletionQuestion('combined_confirm_deleting_this_auth', title));
