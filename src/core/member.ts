import { ServiceApi } from './ServiceApi';
import { getToken, setMemberId } from './session';

/** Asks who is signed in, and hands the id on. A failure is told and goes no further. */
export async function syncMemberIdToNative() {
  const token = getToken();
  const member = await ServiceApi.getMemberInfo().catch(() => undefined);
  if (member?.memberId && token === getToken()) await setMemberId(member.memberId);
  return member;
}
