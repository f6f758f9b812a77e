import { pickPositions } from '#/common/overlay/pickPositions';
import { toast } from '#/common/overlay/toast';
import { textNow } from '#/locales/text';
import type { AkuvoxAuthInfo } from '#/service/akuvox';

export type Member = { id: string; name: string };

/** Chooses by position, because two members can have the same name. */
export async function pickMember(members: AkuvoxAuthInfo['members']): Promise<Member | undefined> {
  const all = Object.entries(members ?? {}).map(([id, name]) => ({ id, name }));
  if (all.length === 0) {
    toast(textNow('no_members_to_bind'));
    return undefined;
  }
  const [position = -1] = (await pickPositions(textNow('combined_select_user'), [0], [all.map(({ name }) => name)])) ?? [];
  return all[position];
}
