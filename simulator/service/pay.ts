import type { Handlers } from '../cloud/handler';
import { bookedOrders, callsLeft, isPaid, payOrderAgain, placeOrder, products } from '../pay';

export const pay: Handlers<'pay'> = {
  getTelCallOrderBuyForm: (_, { world, home }) => ({
    homeName: home.homeName,
    remainNum: callsLeft(world, home),
    products,
    showWxPay: true,
    showAliPay: true,
  }),
  createWxPay: ({ productId }, { world, account, home }) => placeOrder(world, account, home, productId),
  reWxPay: (fields, { world, account }) => payOrderAgain(world, account, fields),
  getOrderPayResult: ({ orderNo }, { world, account }) => isPaid(world, account, orderNo),
  getTelCallOrderListDTO: (_, { world, account, say }) => ({
    showBuy: true,
    list: bookedOrders(world, (order) => order.account === account)
      .reverse()
      .map(({ orderNo, product, home, expiresAt }) => ({
        orderNo,
        payTypeName: say('WeChat Pay', '微信支付'),
        content: say(`${product.num} phone calls for ${home.homeName}`, `${home.homeName}：${product.num}次电话通知`),
        expireTime: new Date(expiresAt).toISOString().slice(0, 10),
        amount: product.amount,
      })),
  }),
};
