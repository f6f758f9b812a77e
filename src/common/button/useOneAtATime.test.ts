import { expect, test, vi } from 'vitest';
import { emptySlot, show } from '../overlay/show';
import { createOneAtATime } from './useOneAtATime';

vi.mock('#/platform/KeyboardAvoidingView', () => ({ closeKeyboard() {} }));
vi.mock('#/platform/back', () => ({ onBack: () => () => {} }));

test('a key waits for its work, also through an overlay, but not for a question that went without an answer', () => {
  const oneAtATime = createOneAtATime();
  const ask = vi.fn<() => Promise<unknown>>(() => show(() => 'delete?', { slot: 'dialog' }).answer);
  oneAtATime(ask);
  show(() => 'loading', { slot: 'loading' });
  emptySlot('loading');
  oneAtATime(ask);
  expect(ask).toHaveBeenCalledTimes(1);
  emptySlot('dialog');
  oneAtATime(ask);
  expect(ask).toHaveBeenCalledTimes(2);
  emptySlot('dialog');
});
