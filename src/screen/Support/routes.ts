import type { NoParams, Rows } from '#/navigation/row';

type Params = {
  AfterSaleScreen: NoParams;
  AfterSaleLogScreen: NoParams;
  FeedBackScreen: NoParams;
  FeedBackLogScreen: NoParams;
  PurchaseServiceScreen: NoParams;
};

export const routes: Rows<Params> = {
  AfterSaleScreen: {
    title: ['fixed', 'after_sale_service'],
    right: [{ text: 'after_sale_record', color: 'headerRight' }],
    screen: () => import('./AfterSaleScreen'),
  },
  AfterSaleLogScreen: { title: ['fixed', 'after_sale_record'], screen: () => import('./AfterSaleLogScreen') },
  FeedBackScreen: {
    title: ['fixed', 'feedback'],
    // The short word: "Feedback records" would leave no room for the title.
    right: [{ text: 'after_sale_record', color: 'headerRight' }],
    screen: () => import('./FeedBackScreen'),
  },
  FeedBackLogScreen: { title: ['fixed', 'feedback_record'], screen: () => import('./FeedBackLogScreen') },
  PurchaseServiceScreen: { title: ['fixed', '客服中心'], screen: () => import('./PurchaseServiceScreen') },
};
