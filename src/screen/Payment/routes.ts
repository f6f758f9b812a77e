import type { NoParams, RightButton, Rows, Undeclared } from '#/navigation/row';
import type { SceneResultItem } from '#/service/ai.types';

type Params = {
  CallMessageScreen: {
    item?: Partial<SceneResultItem>;
    /** A save also closes the action picker below. */
    skipTwoPage?: boolean;
    save?: (item: Partial<SceneResultItem>) => void;
  };
  CallPurchaseScreen: NoParams;
  CallPurchaseLog: { showBuy?: boolean };
  PayResult: Undeclared;
};

const orderButton: RightButton = { text: 'order1', look: 'pill', opens: 'CallPurchaseScreen', when: 'showBuy' };

export const routes: Rows<Params> = {
  CallMessageScreen: { title: ['fixed', '手机打电话'], stacks: ['main', 'config'] },
  CallPurchaseScreen: { title: ['fixed', 'voice_notification_order'], background: 'background2', stacks: ['main', 'config'] },
  CallPurchaseLog: {
    title: ['fixed', 'ordered_orders'],
    right: [{ text: '客服中心', glyph: 'mine_customer_service', opens: 'PurchaseServiceScreen' }, orderButton],
    stacks: ['main', 'config'],
    inConfig: { right: [orderButton] },
  },
  PayResult: { title: ['fixed', 'payment_result'], stacks: ['main', 'config'] },
};
