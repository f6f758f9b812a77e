import { useEffect, useState } from 'react';
import { replace } from '#/navigation/goTo';
import type { Binding } from './account';

/** Why a password is asked for: the route parameter `type` of `ModifyPwd`. */
export const PasswordKind = { register: 1, reset: 2, signedIn: 3 } as const;

export type Proof = Binding & { name: string; code: string };

// A proven code opens the account. Route parameters reach the address and the click log, so it waits here.
let draft: Proof | undefined;

export function askForPassword(kind: 'register' | 'reset', proof: Proof) {
  draft = proof;
  replace('ModifyPwd', { type: PasswordKind[kind] });
}

/** Takes the proof out of the draft: it ends with the screen. */
export function useProof() {
  const [proof] = useState(() => draft);
  useEffect(() => {
    draft = undefined;
  }, []);
  return proof;
}
