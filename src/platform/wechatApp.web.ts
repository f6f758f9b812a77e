import { askOutside } from './outside.web';
import type * as phone from './wechatApp';

export const isInstalled: typeof phone.isInstalled = async () => true;

export const sendAuthRequest: typeof phone.sendAuthRequest = (_scope, state) => askOutside('wechat/authorize', { state });
