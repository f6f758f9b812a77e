import { expect, test, vi } from 'vitest';
import { emptySlot, show } from '../ask/show';
import { createOneAtATime } from './useOneAtATime';

vi.mock('#/platform/AboveKeyboard', () => ({ closeKeyboard() {} }));
vi.mock('#/platform/back', () => ({ onBack: () => () => {} }));

test('a key waits for its work, also through an overlay, but not for a question that went without an answer', () => {
  const alone = createOneAtATime();
  const ask = vi.fn<() => Promise<unknown>>(() => show(() => 'delete?', { slot: 'dialog' }).answer);
  alone(ask);
  show(() => 'loading', { slot: 'loading' });
  emptySlot('loading');
  alone(ask);
  expect(ask).toHaveBeenCalledTimes(1);
  emptySlot('dialog');
  alone(ask);
  expect(ask).toHaveBeenCalledTimes(2);
  emptySlot('dialog');
});
