import { show } from '#/common/overlay/show';
import { emitMsg } from '#/core/events/bus';
import { useBusValue } from '#/core/events/useBusValue';
import { getToken } from '#/core/account/session';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';

/** Undefined when the user put it off, or could not join. */
type Outcome = 'accepted' | 'refused' | undefined;

/** Those that nobody has answered yet, by `shareId`. */
let waiting: readonly string[] = [];
/** Those that the user has been asked about since the app's start, whatever came of it. */
const asked = new Set<string>();

function setWaiting(next: readonly string[]) {
  waiting = next;
  emitMsg('invitations_refresh');
}

export const useWaitingInvitations = () => useBusValue(['invitations_refresh'], () => waiting.length);

/** By `shareId`. A link opens the list of homes over the Home tab, and both ask. */
const asking = new Map<string, Promise<Outcome>>();

async function ask(shareId: string, content: string, screen?: string): Promise<Outcome> {
  const { Confirm } = await import('#/common/overlay/confirm');
  asked.add(shareId);
  const question = { title: textNow('combined_accept_invite'), content, okText: textNow('accept'), cancelText: textNow('refuse') };
  // Not `systemAlert`, where going back means no: it would throw the invitation away.
  const accepted = await new Promise<boolean | undefined>((resolve) => {
    // A sign-out or a link into another home removes the dialog. That puts the invitation off, so that it is asked about again.
    const onGone = () => setTimeout(() => resolve(undefined));
    void show<boolean>((close) => <Confirm {...question} onAnswer={close} />, { leave: 0, onGone, screen }).answer.then(resolve);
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
  /** When the user hasn't asked for it: shows no failure, and asks only once about each invitation. */
  onlyNew?: boolean;
  /** The screen that the question belongs to; unless given, the one on top when the service has answered. */
  screen?: string;
};

/** Asks about each invitation that waits, and ends when all are answered or put off. Rejects when the service doesn't say which there are. */
export async function showInvitations({ onAnswered, onlyNew = false, screen }: Options = {}) {
  const token = getToken();
  if (!token) return;
  const invitations = await ServiceApi.getNeedReceiveFamily({}, { silent: onlyNew });
  if (token !== getToken()) return;
  setWaiting(Object.keys(invitations));
  await Promise.all(
    Object.entries(invitations).map(async ([shareId, content]) => {
      if (onlyNew && asked.has(shareId)) return;
      if (!asking.has(shareId))
        asking.set(
          shareId,
          ask(shareId, content, screen).finally(() => asking.delete(shareId)),
        );
      const outcome = await asking.get(shareId);
      if (!outcome) return;
      setWaiting(waiting.filter((id) => id !== shareId));
      await onAnswered?.(outcome);
    }),
  );
}
