import { ServiceApi } from '../request/ServiceApi';
import { getToken, toggleIsTest, setMemberId, signOut } from './session';

/** Fetches the signed-in member and stores the id. A failure shows a toast and resolves with undefined. */
export async function fetchMember() {
  const token = getToken();
  const member = await ServiceApi.getMemberInfo().catch(() => undefined);
  if (member?.memberId && token === getToken()) setMemberId(member.memberId);
  return member;
}

/** Signs out at the user's request. It doesn't wait for the service's response, so it also works offline. */
export function logOut() {
  void ServiceApi.loginOut();
  return signOut(true);
}

/** Changes between the production and the test service. It signs out first, so that neither service sees the other's token. */
export async function switchService() {
  await logOut();
  toggleIsTest();
}
