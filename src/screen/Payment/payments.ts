// Paying for an order. Only the service can say that it is paid: WeChat's word is no more than a reason to ask.
import { toast } from '#/common/overlay/toast';
import { checkTrueOrFalse } from '#/core/format/check';
import { rememberHome } from '#/core/account/session';
import { pollUntil } from '#/core/loading/pollUntil';
import { withLoading } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { appId, isWeChatInstalled, payWithWeChat } from '#/platform/wechat';
import type { PayOrder } from '#/service/pay';

/** `taken`: WeChat has taken the money, or may have, and the service has yet to book it. */
export const Outcome = { paid: 0, open: 1, taken: 2 } as const;

/** An order, with the number of its latest payment, and the `Outcome` of that. */
export type Payment = { orderNo: string; payNo: string; resultMode: number };

const ASK_EVERY = 2000;
const ASK_FOR = 20_000;

const paidOrNothing = (isPaid: unknown) => (checkTrueOrFalse(isPaid) ? true : undefined);

/** The service books a payment some time after WeChat has taken it. */
const confirmPayment = (orderNo: string) =>
  pollUntil({
    request: () => ServiceApi.getOrderPayResult({ orderNo }, { silent: true }),
    every: ASK_EVERY,
    tries: ASK_FOR / ASK_EVERY,
    until: paidOrNothing,
    onFailure: 'count',
  });

/** Undefined when WeChat took no part, so that nothing can have been charged, and when the home was left, where the result is of no use. */
async function pay(orderNo: string, order: PayOrder) {
  const { partnerId = '', prePayId = '', packageStr = '', nonceStr = '', timestamp = '', sign = '' } = order;
  if (!(await isWeChatInstalled())) {
    toast(textNow('weChat_not_installed'));
    return undefined;
  }
  const isSameHome = rememberHome();
  const request = { partnerId, prepayId: prePayId, package: packageStr, nonceStr, timeStamp: timestamp, sign };
  const mayBeTaken = await payWithWeChat(request).catch(() => undefined);
  if (mayBeTaken === undefined || !isSameHome()) return undefined;
  if (!mayBeTaken) return Outcome.open;
  const isPaid = await withLoading(true, () => confirmPayment(orderNo));
  if (!isSameHome()) return undefined;
  return isPaid ? Outcome.paid : Outcome.taken;
}

/** Undefined when there is no result to show. */
export async function buy(productId: string): Promise<Payment | undefined> {
  const order = await ServiceApi.createWxPay({ appId, productId }, { loading: true }).catch(() => undefined);
  if (!order) return undefined;
  const { orderNo = '', payNo = '' } = order;
  const resultMode = await pay(orderNo, order);
  return resultMode === undefined ? undefined : { orderNo, payNo, resultMode };
}

/** For an order that isn't booked yet: asks whether it has been since, and pays for it again if nothing can have been taken. */
export async function payAgain({ orderNo, payNo, resultMode }: Payment): Promise<Payment | undefined> {
  try {
    if (await ServiceApi.getOrderPayResult({ orderNo }, { loading: true })) return { orderNo, payNo, resultMode: Outcome.paid };
    if (resultMode === Outcome.taken) return undefined;
    const order = await ServiceApi.reWxPay({ appId, payNo, orderNo }, { loading: true });
    // From now on the service knows the order by the new number, whatever becomes of this payment.
    return { orderNo, payNo: order.payNo || payNo, resultMode: (await pay(orderNo, order)) ?? Outcome.open };
  } catch {
    // The request has shown its own failure. Without an answer nobody knows whether the order is paid, so nothing is charged.
    return undefined;
  }
}
