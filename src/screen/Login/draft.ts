import { useEffect, useState } from 'react';
import { goTo, replace } from '#/navigation/goTo';
import type { Binding } from './account';

/** Why a password is asked for: the route parameter `type` of `ModifyPwd`. */
export const PasswordKind = { register: 1, reset: 2, signedIn: 3 } as const;

export type Proof = Binding & { name: string; code: string };

// What opens an account waits here for the next screen. Route parameters won't do: they can be logged, and a link can set them.
let draft: { binding?: Binding; proof?: Proof } = {};

export function askForAccount(binding: Binding) {
  draft = { binding };
  goTo('Register');
}

export function askForPassword(kind: 'register' | 'reset', proof: Proof) {
  draft = { proof };
  replace('ModifyPwd', { type: PasswordKind[kind] });
}

/** Takes the draft out of the store. The screen that took it keeps it until it closes. */
export function useDraft() {
  const [taken] = useState(() => draft);
  useEffect(() => {
    draft = {};
  }, []);
  return taken;
}
