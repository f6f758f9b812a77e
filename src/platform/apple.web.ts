import type { AppleProof } from './apple';
import { askOutside } from './outside.web';
import { unguessable } from './unguessable';

export const hasAppleSignIn = true;

export async function authorizeApple(): Promise<AppleProof | undefined> {
  const nonce = unguessable();
  const answer = await askOutside<{ user: string; identityToken: string }>('apple/authorize', { nonce }).catch(() => undefined);
  return answer && { appleId: answer.user, identityToken: answer.identityToken, nonce };
}
