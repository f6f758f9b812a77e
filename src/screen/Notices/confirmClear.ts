import { systemAlert } from '#/common/overlay/confirm';
import { textNow, type TextKey } from '#/locales/text';

/** Asks before a list is cleared. `warning` is a second line under the question. */
export function confirmClear(question: TextKey, warning?: TextKey) {
  const content = `${textNow(question)}？${warning ? `\n${textNow(warning)}` : ''}`;
  return systemAlert({ title: textNow('hint'), content, okText: textNow('ok1'), danger: true });
}
