import { toast } from '#/common/ask/toast';
import { emitMsg } from '#/core/events/bus';
import { isAccepted } from '#/core/request/accepted';
import { textNow } from '#/locales/text';
import { showInvitations } from '../shared/invitations';

/** Tells the user and the app when the service has let the user into a home. */
export async function join(request: Promise<unknown>) {
  if (!(await isAccepted(request))) return;
  toast(textNow('join_success'), 'center');
  emitMsg('home_change');
}

export const offerInvitations = (onRefused: () => void) =>
  void isAccepted(showInvitations((outcome) => (outcome === 'accepted' ? emitMsg('home_change') : onRefused())));
