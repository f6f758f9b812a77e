import { emptySlot } from './show';

export type DialogResult<Content = string, Nothing = Content> = { type: 'ok'; content: Content } | { type: 'cancel'; content: Nothing };

/** An answer as the doors (`Dialog`, `Popup`, ...) tell it. `nothing` is what each gives with "cancel". */
export const resultOf = <T, Nothing>(answer: T | null | undefined, nothing: Nothing): DialogResult<T, Nothing> =>
  answer == null ? { type: 'cancel', content: nothing } : { type: 'ok', content: answer };

/** Removes the dialog that is up, of whatever kind, without an answer. */
export const hideDialog = () => emptySlot('dialog');
