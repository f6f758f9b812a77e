import { bridge } from './bridges';

export const isInstalled = async () => (await bridge('WeChatBridge')?.isWXAppInstalled?.()) ?? false;

export const sendAuthRequest = async (appId: string, scope: string, state: string) =>
  bridge('WeChatBridge')?.sendAuthRequest?.(appId, scope, state);
