import type { TextKey } from '#/locales/text';

/** The service takes the surname as `firstName`, and the personal name as `lastName`. */
export type BindForm = { memberId: string; email: string; firstName: string; lastName: string };

const required: [keyof BindForm, TextKey][] = [
  ['memberId', 'please_select_members_add'],
  ['email', 'combined_please_enter_email'],
  ['firstName', 'combined_please_enter_surname'],
  ['lastName', 'combined_please_enter_personal_name'],
];

/** The text that asks for the first empty field. */
export const firstGap = (form: BindForm) => required.find(([field]) => !form[field])?.[1];
