import type { Examples } from './example';

export const pay: Examples<'pay'> = {
  getTelCallOrderBuyForm: {},
  createWxPay: { orderNo: 'T20250001', payNo: 'P20250001' },
  reWxPay: { orderNo: 'T20250001', payNo: 'P20250002' },
  getOrderPayResult: false,
  getTelCallOrderListDTO: { list: [{ orderNo: 'T20250001', payTypeName: 'WeChat Pay', content: '20 calls' }], showBuy: true },
};
