import type { NoParams, RightButton, Rows } from '#/navigation/row';
import type { Payment } from './payments';

type Params = {
  CallPurchaseScreen: NoParams;
  CallPurchaseLog: NoParams;
  PayResult: Partial<Payment>;
};

const orderButton: RightButton = { text: 'order1', pill: true, opens: 'CallPurchaseScreen', when: 'showBuy' };

export const routes: Rows<Params> = {
  CallPurchaseScreen: {
    screen: () => import('./CallPurchaseScreen'),
    title: ['fixed', 'voice_notification_order'],
    background: 'background2',
    stacks: ['main', 'config'],
  },
  CallPurchaseLog: {
    screen: () => import('./CallPurchaseLog'),
    title: ['fixed', 'ordered_orders'],
    right: [{ text: '客服中心', glyph: 'mine_customer_service', opens: 'PurchaseServiceScreen' }, orderButton],
    stacks: ['main', 'config'],
    inConfig: { right: [orderButton] },
  },
  // A link could claim that something is paid.
  PayResult: { screen: () => import('./PayResult'), title: ['fixed', 'payment_result'], stacks: ['main', 'config'], noLink: true },
};
