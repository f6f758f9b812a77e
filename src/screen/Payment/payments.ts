// Paying for an order. Only the service can say that it is paid: WeChat's word is no more than a reason to ask.
import { toast } from '#/common/ask/toast';
import { checkTrueOrFalse } from '#/core/format/check';
import { markHome } from '#/core/account/session';
import { pollUntil } from '#/core/loading/pollUntil';
import { withLoading } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { appId, isWeChatInstalled, payWithWeChat } from '#/platform/wechat';
import type { PayOrder } from '#/service/pay';

/** An order, with the number of its latest payment. `isTaken`: WeChat has taken the money, though the service may book it later. */
export type Payment = { orderNo: string; payNo: string; isPaid: boolean; isTaken: boolean };

const ASK_EVERY = 2000;
const ASK_FOR = 20_000;

const paidOrNothing = (isPaid: unknown) => (checkTrueOrFalse(isPaid) ? true : undefined);

/** The service books a payment some time after WeChat has taken it. */
const confirmPayment = (orderNo: string) =>
  pollUntil({
    ask: () => ServiceApi.getOrderPayResult({ orderNo }, { silent: true }),
    every: ASK_EVERY,
    tries: ASK_FOR / ASK_EVERY,
    until: paidOrNothing,
    onFailure: 'count',
  });

/**
 * What became of a payment. Undefined when WeChat took no part, so that nothing can have been charged, and when the user has gone to another
 * home before the service could say.
 */
async function pay(orderNo: string, order: PayOrder) {
  const { partnerId = '', prePayId = '', packageStr = '', nonceStr = '', timestamp = '', sign = '' } = order;
  if (!(await isWeChatInstalled())) {
    toast(textNow('weChat_not_installed'));
    return undefined;
  }
  const request = { partnerId, prepayId: prePayId, package: packageStr, nonceStr, timeStamp: timestamp, sign };
  const taken = await payWithWeChat(request).catch(() => false);
  const isSameHome = markHome();
  const isPaid = taken !== false && !!(await withLoading(true, () => confirmPayment(orderNo)));
  return isSameHome() ? { isPaid, isTaken: !!taken } : undefined;
}

/** Undefined when there is no result to show. If nothing was ordered or paid, the user has been told why. */
export async function buy(productId: string): Promise<Payment | undefined> {
  const order = await ServiceApi.createWxPay({ appId, productId }, { loading: true }).catch(() => undefined);
  if (!order) return undefined;
  const { orderNo = '', payNo = '' } = order;
  const outcome = await pay(orderNo, order);
  return outcome && { orderNo, payNo, ...outcome };
}

/** Pays for an order that seems to be open. It may have been booked since, and then nothing is charged. */
export async function payAgain({ orderNo, payNo, isTaken }: Omit<Payment, 'isPaid'>): Promise<Payment | undefined> {
  try {
    const isPaid = !!(await ServiceApi.getOrderPayResult({ orderNo }, { loading: true }));
    // What has been taken once isn't taken again, however late the service books it.
    if (isPaid || isTaken) return { orderNo, payNo, isPaid, isTaken };
    const order = await ServiceApi.reWxPay({ appId, payNo, orderNo }, { loading: true });
    // From now on the service knows the order by the new number, whatever becomes of this payment.
    return { orderNo, payNo: order.payNo || payNo, isPaid: false, isTaken: false, ...(await pay(orderNo, order)) };
  } catch {
    // The request has shown its own failure. Without an answer nobody knows whether the order is paid, so nothing is charged.
    return undefined;
  }
}
