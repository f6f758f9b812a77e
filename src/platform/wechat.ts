import { onBackground, onForeground } from './appState';
import { bridge } from './bridges';
import { randomId } from './randomId';
import { isInstalled, sendAuthRequest } from './wechatApp';

export const appId = process.env.EXPO_PUBLIC_WECHAT_APP_ID ?? 'wx-velquarin';

export const isWeChatInstalled = () => isInstalled().catch(() => false);

/** WeChat answers as soon as the app is back in front. There is no answer if the user came back without using WeChat's own buttons. */
const ANSWER_TIMEOUT_MS = 3000;

/** Resolves once the user is back from WeChat without an answer. */
function awaitSilentReturn() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stops: (() => void)[] = [];
  const returned = new Promise<'silent'>((resolve) => {
    // Timers rest in the background, and would end the wait before the answer is read.
    const rest = () => clearTimeout(timer);
    const wait = () => {
      rest();
      timer = setTimeout(() => resolve('silent'), ANSWER_TIMEOUT_MS);
    };
    stops = [onBackground(rest), onForeground(wait), rest];
  });
  return { returned, stop: () => stops.forEach((stop) => stop()) };
}

/** WeChat's answer, or 'silent' when the user is back without one. */
async function answerOf<T>(asked: Promise<T>) {
  const { returned, stop } = awaitSilentReturn();
  try {
    return await Promise.race([asked, returned]);
  } finally {
    stop();
  }
}

/** What the service needs to know the WeChat account. Nothing when the user declined, or the answer belongs to another question. */
export async function authorizeWeChat() {
  const state = randomId();
  const answer = await answerOf(sendAuthRequest('snsapi_userinfo', state)).catch(() => undefined);
  if (answer === 'silent' || !answer?.code) return undefined;
  return (answer.state ?? state) === state ? { appId, code: answer.code } : undefined;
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

/** Whether WeChat took the payment, or may have. Rejects when its payment sheet could not be opened. */
export async function payWithWeChat(request: WeChatPayment) {
  const { pay } = bridge('WeChatBridge') ?? {};
  if (!pay) throw new Error('WeChat offers no payment');
  const answer = await answerOf(pay(request));
  return answer === 'silent' || Number(answer?.errCode ?? -1) === 0;
}
