import { bit, setting, text } from './setting';

export const { get: getDemoMode, set: setDemoMode } = setting('demoMode', bit());
export const { get: getLoginShowTip } = setting('LoginShowTip', text());
