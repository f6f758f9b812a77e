import { expect, test, vi } from 'vitest';
import { authorizeWeChat } from './wechat';

const sendAuthRequest = vi.hoisted(() => vi.fn<(...given: string[]) => Promise<object>>(async (_, state) => ({ code: 'C', state })));
vi.mock('./bridges', () => ({ bridge: () => ({ sendAuthRequest }) }));
vi.mock('./unguessable', () => ({ unguessable: () => 'S' }));

test('the native bridge gets the scope and the state, and the service gets the app id with the code', async () => {
  expect(await authorizeWeChat()).toEqual({ appId: expect.any(String), code: 'C' });
  expect(sendAuthRequest.mock.calls).toEqual([['snsapi_userinfo', 'S']]);
});
