import { Confirm } from '#/common/ask/confirm';
import { show } from '#/common/ask/show';
import { ServiceApi } from '#/core/request/ServiceApi';
import { getToken } from '#/core/account/session';
import { textNow } from '#/locales/text';
import { loadHomePage } from './load';

async function askAbout([shareId, content]: [string, string]) {
  const question = { title: textNow('combined_accept_invite'), content, okText: textNow('accept'), cancelText: textNow('refuse') };
  // Not `systemAlert`, where going back means no: it would throw the invitation away.
  const accepted = await show<boolean>((close) => <Confirm {...question} onAnswer={close} />, { leave: 0 }).answer;
  if (accepted === undefined) return;
  const answering = accepted ? ServiceApi.receiptFamilyMemberInvite({ shareId }) : ServiceApi.refuseShare({ shareId });
  await answering.then(
    () => loadHomePage(),
    () => {},
  );
}

/** Ends when all are answered or put off. Rejects when the service doesn't say which there are. */
export async function showInvitations() {
  const token = getToken();
  if (!token) return;
  const invitations = await ServiceApi.getNeedReceiveFamily();
  if (token === getToken()) await Promise.all(Object.entries(invitations ?? {}).map(askAbout));
}
