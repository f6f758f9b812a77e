import { askOutside } from './outside.web';
import { phone } from './simulated/phone.web';
import type * as onPhones from './wechatApp';

/** Only the simulated home answers in WeChat's place. A browser on a real service has nobody to ask. */
export const isInstalled: typeof onPhones.isInstalled = async () => !!phone;

export const sendAuthRequest: typeof onPhones.sendAuthRequest = (_scope, state) => askOutside('wechat/authorize', { state });
