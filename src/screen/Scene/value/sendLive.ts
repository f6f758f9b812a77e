import { applyWrites, type FunVal } from '#/core/home/control';
import { funEntries, type ByFun } from '#/service/funKey';
import type { FunEditorProps } from './request';

/** Sends finished adjustments to the real device, in order, while the user has asked for that. Closing the editor undoes nothing. */
export const sendLive = ({ deviceId, sync }: Pick<FunEditorProps, 'deviceId' | 'sync'>, values: ByFun<FunVal>) => {
  if (sync)
    applyWrites(
      deviceId,
      funEntries(values).map(([funNo, value]) => ({ funNo, value, hold: true })),
    );
};
