import type { IntercomStatus } from './records';

let isNewPatch = true;

/** Whether the intercom's firmware also supports floor heating, fresh air and value limits. The flag is shared by all hosts. */
export const getIsNewPatch = () => isNewPatch;

export function setIsNewPatch(status: IntercomStatus | undefined) {
  isNewPatch = status?.Product?.FirmwareVersion !== '61.105.20.43';
}
