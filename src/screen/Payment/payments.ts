// Paying for an order. Only the service can say that it is paid: WeChat's word is no more than a reason to ask.
import { toast } from '#/common/ask/toast';
import { checkTrueOrFalse } from '#/core/format/check';
import { pollUntil } from '#/core/loading/pollUntil';
import { withLoading } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { appId, isWeChatInstalled, payWithWeChat } from '#/platform/wechat';
import type { PayOrder } from '#/service/pay';

/** An order, with the number of its latest payment. */
export type Payment = { orderNo: string; payNo: string; isPaid: boolean };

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

/** Whether the order is paid in the end. Undefined when WeChat took no part, so that nothing can have been charged. */
async function pay(orderNo: string, order: PayOrder) {
  const { partnerId = '', prePayId = '', packageStr = '', nonceStr = '', timestamp = '', sign = '' } = order;
  if (!(await isWeChatInstalled())) {
    toast(textNow('weChat_not_installed'));
    return undefined;
  }
  const request = { partnerId, prepayId: prePayId, package: packageStr, nonceStr, timeStamp: timestamp, sign };
  const taken = await payWithWeChat(request).catch(() => undefined);
  return taken && !!(await withLoading(true, () => confirmPayment(orderNo)));
}

/** Undefined when nothing was ordered or paid. The user has been told why. */
export async function buy(productId: string): Promise<Payment | undefined> {
  const order = await ServiceApi.createWxPay({ appId, productId }, { loading: true }).catch(() => undefined);
  if (!order) return undefined;
  const { orderNo = '', payNo = '' } = order;
  const isPaid = await pay(orderNo, order);
  return isPaid === undefined ? undefined : { orderNo, payNo, isPaid };
}

/** Pays for an order that seems to be open. It may have been booked since, and then nothing is charged. */
export async function payAgain({ orderNo, payNo }: Omit<Payment, 'isPaid'>): Promise<Payment | undefined> {
  try {
    const isPaid = await ServiceApi.getOrderPayResult({ orderNo }, { loading: true });
    if (isPaid) return { orderNo, payNo, isPaid: true };
    const order = await ServiceApi.reWxPay({ appId, payNo, orderNo }, { loading: true });
    // From now on the service knows the order by the new number, whatever becomes of this payment.
    return { orderNo, payNo: order.payNo || payNo, isPaid: !!(await pay(orderNo, order)) };
  } catch {
    // The request has shown its own failure. Without an answer nobody knows whether the order is paid, so nothing is charged.
    return undefined;
  }
}
