import { expect, test } from 'vitest';
import { createPendingAnswer } from './pendingAnswer';

/** A question whose opener decides by hand, and what happened to it in its order. */
function ask() {
  const happened: string[] = [];
  const decisions: ((isTaken: boolean) => void)[] = [];
  const question = createPendingAnswer<string>({
    accepts: () => new Promise((decide) => decisions.push(decide)),
    settle: (answer) => happened.push(`answer ${answer}`),
  });
  const offer = (answer: string) => question.offer(answer, () => happened.push('closed'));
  return { happened, offer, leave: () => question.leave(), decide: (isTaken: boolean) => decisions.shift()?.(isTaken) };
}

test('a refused answer leaves the screen open for the next one, and the opener hears once, below the closed screen', async () => {
  const { happened, offer, leave, decide } = ask();
  const first = offer('a');
  expect(await offer('tapped again')).toBe(false);
  decide(false);
  expect([await first, happened]).toEqual([false, []]);

  const second = offer('b');
  decide(true);
  expect(await second).toBe(true);
  expect(await offer('tapped while it closes')).toBe(false);
  leave();
  expect(happened).toEqual(['closed', 'answer b']);
});

test.each([true, false])('the user leaves while the opener decides (takes it: %s)', async (isTaken) => {
  const { happened, offer, leave, decide } = ask();
  const offered = offer('a');
  leave();
  expect(happened).toEqual([]);
  decide(isTaken);
  await offered;
  expect(happened).toEqual([`answer ${isTaken ? 'a' : undefined}`]);
});

test('a screen that was left has no answer', () => {
  const { happened, leave } = ask();
  leave();
  expect(happened).toEqual(['answer undefined']);
});
