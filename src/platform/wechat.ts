import { bridge } from './bridges';
import { unguessable } from './unguessable';
import { isInstalled, sendAuthRequest } from './wechatApp';

export const appId = process.env.EXPO_PUBLIC_WECHAT_APP_ID ?? 'wx-velquarin';

export const isWeChatInstalled = () => isInstalled().catch(() => false);

/** What the service needs to know the WeChat account. Nothing when the user declined, or the answer belongs to another question. */
export async function authorizeWeChat() {
  const state = unguessable();
  const answer = await sendAuthRequest('snsapi_userinfo', state).catch(() => undefined);
  return answer?.code && (answer.state ?? state) === state ? { appId, code: answer.code } : undefined;
}

/** A chat, or the user's moments. */
export type WeChatTarget = 'wechat' | 'wechat_moments';

/** `thumbImage` is a data address. */
export type WeChatPage = { type: 'news'; title: string; description: string; thumbImage: string; webpageUrl: string };

/** WeChat takes over from here, so the result is not awaited. */
export function shareWebPage(target: WeChatTarget, page: WeChatPage) {
  bridge('WeChatBridge')
    ?.[target === 'wechat' ? 'shareToSession' : 'shareToTimeline']?.(page)
    ?.catch(() => {});
}

export type WeChatPayment = Record<'partnerId' | 'prepayId' | 'package' | 'nonceStr' | 'timeStamp' | 'sign', string>;

/** Whether WeChat took the payment. Rejects when its payment sheet could not be opened. */
export async function payWithWeChat(request: WeChatPayment) {
  const { pay } = bridge('WeChatBridge') ?? {};
  if (!pay) throw new Error('WeChat offers no payment');
  return Number((await pay(request))?.errCode ?? -1) === 0;
}
