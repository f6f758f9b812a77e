import { toast } from '#/common/overlay/toast';
import { isAccepted } from '#/core/request/accepted';
import { textNow } from '#/locales/text';
import { showInvitations } from '../shared/invitations';

/** Tells the user when the service has let the user into a home. */
export async function join(request: Promise<unknown>) {
  if (await isAccepted(request)) toast(textNow('join_success'), 'center');
}

export const offerInvitations = () => void isAccepted(showInvitations());
