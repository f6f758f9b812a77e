import type { Context } from '../cloud/context';
import { text, type Handlers } from '../cloud/handler';
import { stateOf } from '../state';
import type { Account } from '../world';

/** The push token of each phone that has reported itself, by the phone's unique id. It is empty until the phone has one. */
export const pushTokensOf = stateOf((_account: Account) => new Map<string, string>());

const saveToken = ({ deviceId, token }: { deviceId: string; token: string }, { account }: Context) =>
  void pushTokensOf(account).set(deviceId, token);

export const push: Handlers<'common'> = {
  loginDevice({ id, apnsToken }, { account }) {
    const tokens = pushTokensOf(account);
    tokens.set(text(id), text(apnsToken) || (tokens.get(text(id)) ?? ''));
  },
  updateHwPushToken: saveToken,
  updateXiaoMiPushToken: saveToken,
  updateOppoPushToken: saveToken,
  updateVivoPushToken: saveToken,
  updateHonorPushToken: saveToken,
};
