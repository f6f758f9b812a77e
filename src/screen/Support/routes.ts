import type { NoParams, Rows } from '#/navigation/row';

type Params = {
  AfterSaleScreen: NoParams;
  AfterSaleLogScreen: NoParams;
  FeedBackScreen: NoParams;
  FeedBackLogScreen: NoParams;
  PurchaseServiceScreen: NoParams;
};

export const routes: Rows<Params> = {
  AfterSaleScreen: { title: ['fixed', 'after_sale_service'], right: [{ text: 'after_sale_record', color: 'headerRight' }] },
  AfterSaleLogScreen: { title: ['fixed', 'after_sale_record'] },
  FeedBackScreen: { title: ['fixed', 'feedback'], right: [{ text: 'feedback_record', color: 'headerRight' }] },
  FeedBackLogScreen: { title: ['fixed', 'feedback_record'] },
  PurchaseServiceScreen: { title: ['fixed', '客服中心'] },
};
