import { form, get } from './row';

export const pay = {
  getTelCallOrderBuyForm: get('/pay/getTelCallOrderBuyForm', '', { cache: 'getTelCallOrderBuyForm' }),
  createWxPay: form('/pay/createWxPay', 'appId productId'),
  reWxPay: form('/pay/reWxPay', 'appId payNo orderNo'),
  getOrderPayResult: get('/pay/getOrderPayResult', 'orderNo'),
  getTelCallOrderListDTO: get('/pay/getTelCallOrderListDTO', '', { cache: 'getTelCallOrderListDTO', loading: true }),
};
