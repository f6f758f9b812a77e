import { ServiceApi } from '../request/ServiceApi';
import { getToken, setMemberId, signOut } from './session';

/** Asks who is signed in, and hands the id on. A failure is told and goes no further. */
export async function syncMemberIdToNative() {
  const token = getToken();
  const member = await ServiceApi.getMemberInfo().catch(() => undefined);
  if (member?.memberId && token === getToken()) await setMemberId(member.memberId);
  return member;
}

/** The user signs out. The service is told with the token that is about to go, but a slow or absent network keeps nobody signed in. */
export function logOut() {
  void ServiceApi.loginOut();
  return signOut(true);
}
