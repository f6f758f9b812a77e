import { expect, test, vi } from 'vitest';
import { authorizeWeChat, payWithWeChat } from './wechat';

const request = { partnerId: '', prepayId: '', package: '', nonceStr: '', timeStamp: '', sign: '' };

const { sendAuthRequest, pay, hears } = vi.hoisted(() => ({
  sendAuthRequest: vi.fn<(...given: string[]) => Promise<object>>(async (_, state) => ({ code: 'C', state })),
  pay: vi.fn<() => Promise<object>>(),
  hears: new Set<(state: string) => void>(),
}));
vi.mock('./bridges', () => ({ bridge: () => ({ sendAuthRequest, pay }) }));
vi.mock('./randomId', () => ({ randomId: () => 'S' }));
vi.mock('./appStateChange', () => ({
  onAppStateChange(hear: (state: string) => void) {
    hears.add(hear);
    return () => hears.delete(hear);
  },
}));

test('the native bridge gets the scope and the state, and the service gets the app id with the code', async () => {
  expect(await authorizeWeChat()).toEqual({ appId: expect.any(String), code: 'C' });
  expect(sendAuthRequest.mock.calls).toEqual([['snsapi_userinfo', 'S']]);
});

test.each([
  { ask: () => payWithWeChat(request), asked: pay, outcome: true, what: 'a payment may be taken' },
  { ask: authorizeWeChat, asked: sendAuthRequest, outcome: undefined, what: 'a sign-in is given up' },
])('$what when the user is back for a while and WeChat has not answered', async ({ ask, asked, outcome }) => {
  vi.useFakeTimers();
  const become = (state: string) => hears.forEach((hear) => hear(state));
  const settled = vi.fn<(answer: unknown) => void>();

  asked.mockReturnValueOnce(new Promise(() => {}));
  void ask().then(settled);
  // iOS asks first whether WeChat may be opened.
  for (const state of ['inactive', 'active', 'inactive', 'background']) become(state);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(settled).not.toHaveBeenCalled();
  become('active');
  await vi.advanceTimersByTimeAsync(5000);
  expect(settled).toHaveBeenCalledWith(outcome);
  expect(hears.size).toBe(0);
  vi.useRealTimers();
});

test('a payment that WeChat refuses is not taken', async () => {
  pay.mockResolvedValueOnce({ errCode: -2 });
  expect(await payWithWeChat(request)).toBe(false);
  expect(hears.size).toBe(0);
});
