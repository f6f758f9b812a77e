import { host } from './host';

/** Tells the native side who is signed in. */
export async function syncLoginStateToNative(token: string, memberId: string, _source: 'initNativeStorage' | 'setToken' | 'setMemberId') {
  const login = host.bridge('LoginBridge');
  login?.saveToken?.(token);
  login?.saveMemberId?.(memberId);
}
