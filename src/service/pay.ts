import { form, get, is } from './row';

/** An order, and what WeChat needs to take the payment. `payNo` names this attempt. */
export type PayOrder = Partial<
  Record<'orderNo' | 'payNo' | 'partnerId' | 'prePayId' | 'packageStr' | 'nonceStr' | 'timestamp' | 'sign', string>
>;

/** `num` calls for `amount` yuan. */
export type TelCallProduct = { id: string; num?: number; amount: string };

export type TelCallBuyForm = {
  homeName?: string;
  remainNum?: number;
  products?: TelCallProduct[];
  showWxPay?: boolean;
  showAliPay?: boolean;
};

export type TelCallOrder = { orderNo: string; payTypeName?: string; content?: string; expireTime?: string; amount?: string };

export const pay = {
  getTelCallOrderBuyForm: get('/pay/getTelCallOrderBuyForm', '', { cache: 'getTelCallOrderBuyForm', answer: is<TelCallBuyForm> }),
  createWxPay: form('/pay/createWxPay', 'appId productId', { answer: is<PayOrder> }),
  reWxPay: form('/pay/reWxPay', 'appId payNo orderNo', { answer: is<PayOrder> }),
  getOrderPayResult: get('/pay/getOrderPayResult', 'orderNo', { answer: is<boolean> }),
  getTelCallOrderListDTO: get('/pay/getTelCallOrderListDTO', '', {
    cache: 'getTelCallOrderListDTO',
    loading: true,
    answer: is<{ list?: TelCallOrder[]; showBuy?: boolean }>,
  }),
};
