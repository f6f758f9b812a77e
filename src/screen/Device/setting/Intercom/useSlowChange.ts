import { useOneAtATime } from '#/common/button/useOneAtATime';
import { Loading } from '#/common/overlay/Loading';
import { toast } from '#/common/overlay/toast';
import { sleep } from '#/core/format/check';
import { textNow } from '#/locales/text';
import type { ReplyEnvelope } from '#/service/row';

/** How long a camera or a terminal needs to carry out what the service has accepted. */
const USUAL_MS = 5000;

const NO_ANSWER = '404';

type Change = {
  send: () => Promise<ReplyEnvelope>;
  waitMs?: number;
  /** Said after a refusal without a reason. */
  otherwise?: string;
};

/** Sends a change that takes the device a while, keeps the user waiting, and reads again. A refusal is said, and `accepted` not called. */
export function useSlowChange(reload: () => void) {
  const oneAtATime = useOneAtATime();
  return ({ send, waitMs = USUAL_MS, otherwise = textNow('request_wrong') }: Change, accepted?: () => void) =>
    oneAtATime(async () => {
      const overlay = Loading.show();
      const { code, msg } = await send();
      if (code === '200') accepted?.();
      else toast(msg || otherwise);
      // Without an answer it may have been done all the same.
      if (code === '200' || code === NO_ANSWER) {
        await sleep(waitMs);
        reload();
      }
      overlay.close();
    });
}
