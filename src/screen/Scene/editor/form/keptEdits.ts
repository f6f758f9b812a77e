import { confirm } from '#/common/overlay/confirm';
import { fetchMember } from '#/core/account/member';
import { getHomeId, getMemberId, getToken } from '#/core/account/session';
import { addListener } from '#/core/events/bus';
import { textNow } from '#/locales/text';
import { push } from '#/navigation/goTo';
import type { SceneForm } from '#/service/ai.types';
import type { Opening } from './load';

let kept: SceneForm | undefined;

/** The edits that the user wants to continue, for the editor that this has just opened. */
export function takeKeptEdits() {
  const form = kept;
  kept = undefined;
  return form;
}

/**
 * For an editor that closed because the login expired: once the same person has signed in again, asks whether to continue.
 * The edits are kept in memory alone, and dropped when somebody else signs in or another home opens.
 */
export function continueAfterSignIn(form: SceneForm, opening: Opening, { memberId, homeId }: { memberId: string; homeId: string }) {
  async function ask() {
    // Right after a sign-in the service may not yet have said who it is.
    const signedIn = getMemberId() || (await fetchMember())?.memberId;
    if (signedIn !== memberId || getHomeId() !== homeId) return;
    const content = textNow('scene_edits_kept', { name: form.sceneName || textNow('unnamed') });
    if (!(await confirm({ content, okText: textNow('edit') }))) return;
    kept = form;
    push('AddSceneScreen', opening);
  }
  const waiting = addListener('home_change', () => {
    if (!getToken() || !getHomeId()) return;
    waiting.remove();
    void ask();
  });
}
