import { confirm, type Question } from '#/common/overlay/confirm';
import { Loading } from '#/common/overlay/Loading';
import { toast } from '#/common/overlay/toast';
import { isAccepted } from '#/core/request/accepted';

type Action = {
  /** Asked first. */
  question?: Question;
  /** Runs under the loading overlay. The service tells the user of a refusal. */
  call: () => Promise<unknown>;
  /** Said after a success. */
  done?: string;
};

/** Whether the home did what the user asked for. */
export async function runAction({ question, call, done }: Action) {
  if (question && !(await confirm(question))) return false;
  const overlay = Loading.show();
  const isDone = await isAccepted(call());
  overlay.close();
  if (isDone && done) toast(done);
  return isDone;
}
