import { invalidate } from '#/core/events/changes';
import { pollUntil } from '#/core/loading/pollUntil';
import { ServiceApi } from '#/core/request/ServiceApi';

const DONE = 1;
const FAILED = 2;

/** `group` is the group's local id. Undefined when the service refused, of which it has told the user. Else whether the device confirmed. */
export async function changeMembership(memberId: string, group: string | number, joins: boolean) {
  // Without the group's local id the device could not tell which group is meant.
  if (!group) return false;
  const command = await ServiceApi.configProperty({ deviceId: memberId, body: { [joins ? 'g_add' : 'g_del']: group } }).catch(
    () => undefined,
  );
  if (!command) return undefined;
  const { id } = command;
  if (!id) return false;
  const state = await pollUntil({
    request: () => ServiceApi.getAsyncCmdLogResult({ id }),
    every: 3000,
    tries: 3,
    until: (answer) => (answer === DONE || answer === FAILED ? answer : undefined),
    onFailure: 'count',
  });
  if (state === DONE) invalidate('groups');
  return state === DONE;
}
