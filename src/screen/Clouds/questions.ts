import { systemAlert } from '#/common/overlay/confirm';
import { textNow, type TextKey } from '#/locales/text';

export const deletionQuestion = (question: TextKey, title: TextKey = 'hint') => ({
  title: textNow(title),
  content: `${textNow(question)}？`,
  okText: textNow('ok1'),
  danger: true,
});

export const confirmRevoke = (title?: TextKey) => systemAlert(deletionQuestion('combined_confirm_deleting_this_auth', title));
