import type { AppleProof } from './apple';
import { os } from './deviceInfo';
import { askOutside } from './outside.web';
import { randomId } from './randomId';

export const hasAppleSignIn = os === 'ios';

export async function authorizeApple(): Promise<AppleProof | undefined> {
  const nonce = randomId();
  const answer = await askOutside<{ user: string; identityToken: string }>('apple/authorize', { nonce }).catch(() => undefined);
  return answer && { appleId: answer.user, identityToken: answer.identityToken, nonce };
}
