import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { addStack } from './screens';
import { addLayerWindow, unansweredCount, emptySlot, followScreens, getLayers, isBlocking, LEAVE, show } from './show';

const listeners = vi.hoisted((): (() => void)[] => []);
vi.mock('#/platform/KeyboardAvoidingView', () => ({ closeKeyboard() {} }));
vi.mock('#/platform/back', () => ({
  onBack(back: () => void) {
    listeners.push(back);
    return () => listeners.splice(listeners.indexOf(back), 1);
  },
}));

const pressBack = () => listeners.at(-1)?.();
const drawn = () => getLayers().map(({ node }) => node);
const outcome = (answer: Promise<unknown>) => Promise.race([answer, Promise.resolve('pending')]);

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  for (const layer of getLayers()) layer.remove();
  vi.useRealTimers();
});

test('Back closes the newest layer only, and belongs to the screen again after the last', async () => {
  const below = show(() => 'below');
  const above = show(() => 'above');
  pressBack();
  expect([await outcome(below.answer), await outcome(above.answer)]).toEqual(['pending', undefined]);
  pressBack();
  expect(listeners).toEqual([]);
  vi.advanceTimersByTime(LEAVE);
  expect(drawn()).toEqual([]);
});

test('a layer that stays keeps Back from those below', () => {
  show(() => 'dialog', { leave: 0 });
  show(() => 'loading', { stays: true, leave: 0 });
  pressBack();
  expect(drawn()).toEqual(['dialog', 'loading']);
});

test('a dialog that is replaced or hidden never answers, and leaves the others alone', async () => {
  show(() => 'popup');
  const first = show<string>(() => 'first', { slot: 'dialog' });
  const second = show<string>(() => 'second', { slot: 'dialog' });
  expect(drawn()).toEqual(['popup', 'second']);
  emptySlot('dialog');
  first.close('late');
  expect([await outcome(first.answer), await outcome(second.answer)]).toEqual(['pending', 'pending']);
  expect(drawn()).toEqual(['popup']);
  expect(listeners).toHaveLength(1);
});

test('a dialog asked while the last one leaves outlives it', async () => {
  const first = show<string>(() => 'first', { slot: 'dialog' });
  first.close('yes');
  show(() => 'second', { slot: 'dialog' });
  vi.advanceTimersByTime(LEAVE);
  expect(await first.answer).toBe('yes');
  expect(drawn()).toEqual(['second']);
  expect(listeners).toHaveLength(1);
});

test('a toast lies above a later mask and takes no Back', () => {
  show(() => 'toast', { modal: false });
  expect(listeners).toEqual([]);
  show(() => 'dialog');
  expect(drawn()).toEqual(['dialog', 'toast']);
});

test('a layer that lingers answers when it has left, with its first answer, and keeps Back until then', async () => {
  show(() => 'below');
  const above = show<string>(() => 'above', { lingers: true });
  above.close('first');
  above.close('second');
  pressBack();
  expect(await outcome(above.answer)).toBe('pending');
  vi.advanceTimersByTime(LEAVE);
  expect(await above.answer).toBe('first');
  expect(drawn()).toEqual(['below']);
});

test('a question is hidden while another screen covers its own, and closes with its own', async () => {
  let screens = ['Home', 'lamp'];
  const endWindow = addLayerWindow('main');
  const endStack = addStack('main', () => screens);
  function move(...open: string[]) {
    screens = open;
    followScreens('main');
  }
  const question = show(() => 'delete the lamp?', { slot: 'dialog' });
  move('Home', 'lamp', 'notice');
  expect([getLayers().filter(isBlocking), listeners]).toEqual([[], []]);
  const other = show(() => 'clear the notices?', { slot: 'dialog' });
  move('Home', 'lamp');
  vi.advanceTimersByTime(LEAVE);
  expect(getLayers().filter(isBlocking)).toHaveLength(1);
  expect(drawn()).toEqual(['delete the lamp?']);

  const before = unansweredCount();
  move('Home');
  vi.advanceTimersByTime(LEAVE);
  expect([drawn(), listeners, unansweredCount() - before]).toEqual([[], [], 1]);
  expect([await outcome(question.answer), await outcome(other.answer)]).toEqual(['pending', 'pending']);
  endStack();
  endWindow();
});

test('a window that ends cancels its pop-ups, drops its dialog and leaves the other window alone', async () => {
  const endFirst = addLayerWindow('first');
  show(() => 'of the first');
  const endSecond = addLayerWindow('second');
  const popup = show(() => 'popup');
  const dialog = show(() => 'dialog', { slot: 'dialog' });
  endSecond();
  expect([await outcome(popup.answer), await outcome(dialog.answer)]).toEqual([undefined, 'pending']);
  expect(drawn()).toEqual(['of the first']);
  endFirst();
});
