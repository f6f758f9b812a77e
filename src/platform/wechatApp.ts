import { bridge } from './bridges';

export const isInstalled = async () => (await bridge('WeChatBridge')?.isWXAppInstalled?.()) ?? false;

export const sendAuthRequest = async (scope: string, state: string) => bridge('WeChatBridge')?.sendAuthRequest?.(scope, state);
