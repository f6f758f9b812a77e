import { toast } from '#/common/ask/toast';
import { emitMsg } from '#/core/events/bus';
import { textNow } from '#/locales/text';
import { succeeds } from '../requests';
import { showInvitations } from '../shared/invitations';

/** Tells the user and the app when the service has let the user into a home. */
export async function join(request: Promise<unknown>) {
  if (!(await succeeds(request))) return;
  toast(textNow('join_success'), 'center');
  emitMsg('home_change');
}

export const offerInvitations = (onRefused: () => void) =>
  void succeeds(showInvitations((outcome) => (outcome === 'accepted' ? emitMsg('home_change') : onRefused())));
