// Orders of phone calls. WeChat takes the money, and the service books it later, as the phone's settings say.
import { refuse } from './cloud/refuse';
import { stateOf } from './state';
import { newId, now, type Account, type Home, type World } from './world';

export const products = [
  { id: '1', num: 20, amount: '9.90' },
  { id: '2', num: 50, amount: '19.90' },
  { id: '3', num: 100, amount: '29.90' },
];

type Order = {
  orderNo: string;
  account: Account;
  home: Home;
  product: (typeof products)[number];
  /** The latest attempt. WeChat knows it by its prepay id. */
  payNo: string;
  prePayId: string;
  /** How often money was taken. */
  charges: number;
  bookedAt: number;
};

const ordersOf = stateOf((_world: World): Order[] => []);
const usedCallsOf = stateOf((_home: Home) => ({ count: 0 }));

const FREE_CALLS = 3;
const DAY_MS = 86_400_000;

const isBooked = (world: World, { bookedAt }: Order) => bookedAt <= now(world);

export const bookedOrders = (world: World, isWanted: (order: Order) => boolean) =>
  ordersOf(world)
    .filter((order) => isBooked(world, order) && isWanted(order))
    .map((order) => ({ ...order, expiresAt: order.bookedAt + 365 * DAY_MS }));

export const callsLeft = (world: World, home: Home) =>
  bookedOrders(world, (order) => order.home === home).reduce((sum, { product }) => sum + product.num, FREE_CALLS) - usedCallsOf(home).count;

/** False when the home has no calls left. */
export function spendCall(world: World, home: Home) {
  if (callsLeft(world, home) <= 0) return false;
  usedCallsOf(home).count++;
  return true;
}

const orderOf = (world: World, account: Account, orderNo: string) =>
  ordersOf(world).find((order) => order.orderNo === orderNo && order.account === account) ??
  refuse('This order does not exist.', '订单不存在');

function attempt(world: World, order: Order) {
  order.payNo = `P${newId(world)}`;
  order.prePayId = `wx${newId(world)}`;
  const { orderNo, payNo, prePayId } = order;
  return {
    orderNo,
    payNo,
    prePayId,
    partnerId: '1900000109',
    packageStr: 'Sign=WXPay',
    nonceStr: newId(world),
    timestamp: '0',
    sign: prePayId,
  };
}

export function placeOrder(world: World, account: Account, home: Home, productId: string) {
  const product = products.find(({ id }) => id === productId) ?? refuse('This package does not exist.', '套餐不存在');
  const order = { orderNo: `T${newId(world)}`, account, home, product, payNo: '', prePayId: '', charges: 0, bookedAt: Infinity };
  ordersOf(world).push(order);
  return attempt(world, order);
}

export function payOrderAgain(world: World, account: Account, { orderNo, payNo }: Record<'orderNo' | 'payNo', string>) {
  const order = orderOf(world, account, orderNo);
  if (order.payNo !== payNo || isBooked(world, order)) refuse('This order cannot be paid again.', '该订单无法再次支付');
  return attempt(world, order);
}

export const isPaid = (world: World, account: Account, orderNo: string) => isBooked(world, orderOf(world, account, orderNo));

/** WeChat takes the money for a prepay id. */
export function charge(world: World, prepayId: string, bookedAfterSeconds: number) {
  const order = ordersOf(world).find(({ prePayId }) => prePayId === prepayId);
  if (!order) return false;
  order.charges++;
  order.bookedAt = Math.min(order.bookedAt, now(world) + bookedAfterSeconds * 1000);
  return true;
}

/** How often the account's orders were charged, newest last. */
export const chargesOf = (world: World) => ordersOf(world).map(({ charges }) => charges);
