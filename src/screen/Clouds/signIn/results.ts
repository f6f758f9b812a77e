/** Whether a sign-in page's message says that the account is linked. */
export const isAuthSuccess = (message: string) => message.toLowerCase() === 'authsucc';

const queryOf = (address: string) => new URLSearchParams(address.split('#')[0]?.split('?')[1]);

/** The authorisation code in a loaded address. When the sign-in address has a `state`, the loaded one must bring the same back. */
export function authCodeIn(loadedAddress: string, signInAddress: string) {
  const loaded = queryOf(loadedAddress);
  const state = queryOf(signInAddress).get('state');
  if (state && loaded.get('state') !== state) return undefined;
  return loaded.get('code') || undefined;
}
