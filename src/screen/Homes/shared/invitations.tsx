import { show } from '#/common/ask/show';
import { emitMsg } from '#/core/events/bus';
import { useBusValue } from '#/core/events/useBusValue';
import { getToken } from '#/core/account/session';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';

/** Undefined when the user put it off, or could not join. */
type Outcome = 'accepted' | 'refused' | undefined;

/** Those that nobody has answered yet, by `shareId`. */
let waiting: readonly string[] = [];
const putOff = new Set<string>();

function setWaiting(next: readonly string[]) {
  waiting = next;
  emitMsg('invitations_refresh');
}

export const useWaitingInvitations = () => useBusValue(['invitations_refresh'], () => waiting.length);

/** By `shareId`. A link opens the list of homes over the Home tab, and both ask. */
const asking = new Map<string, Promise<Outcome>>();

async function ask(shareId: string, content: string): Promise<Outcome> {
  const { Confirm } = await import('#/common/ask/confirm');
  const question = { title: textNow('combined_accept_invite'), content, okText: textNow('accept'), cancelText: textNow('refuse') };
  // Not `systemAlert`, where going back means no: it would throw the invitation away.
  const accepted = await new Promise<boolean | undefined>((resolve) => {
    // A sign-out or a link into another home removes the dialog. That puts the invitation off, so that it is asked about again.
    const onGone = () => setTimeout(() => resolve(undefined));
    void show<boolean>((close) => <Confirm {...question} onAnswer={close} />, { leave: 0, onGone }).answer.then(resolve);
  });
  if (accepted === undefined) return undefined;
  if (accepted)
    return ServiceApi.receiptFamilyMemberInvite({ shareId }).then(
      () => 'accepted',
      () => undefined,
    );
  await ServiceApi.refuseShare({ shareId }, { silent: true }).catch(() => {});
  return 'refused';
}

type Options = {
  onAnswered?: (outcome: NonNullable<Outcome>) => unknown;
  /** When the user hasn't asked for it: shows no failure, and doesn't ask again about invitations that were put off. */
  onlyNew?: boolean;
};

/** Asks about each invitation that waits, and ends when all are answered or put off. Rejects when the service doesn't say which there are. */
export async function showInvitations({ onAnswered, onlyNew = false }: Options = {}) {
  const token = getToken();
  if (!token) return;
  const invitations = await ServiceApi.getNeedReceiveFamily({}, { silent: onlyNew });
  if (token !== getToken()) return;
  setWaiting(Object.keys(invitations));
  await Promise.all(
    Object.entries(invitations).map(async ([shareId, content]) => {
      if (onlyNew && putOff.has(shareId)) return;
      if (!asking.has(shareId))
        asking.set(
          shareId,
          ask(shareId, content).finally(() => asking.delete(shareId)),
        );
      const outcome = await asking.get(shareId);
      if (outcome) {
        setWaiting(waiting.filter((id) => id !== shareId));
        await onAnswered?.(outcome);
      } else putOff.add(shareId);
    }),
  );
}
