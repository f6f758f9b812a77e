import type { NoParams, Rows } from '#/navigation/row';

type Params = {
  Category: NoParams;
  CategoryDetail: { id: string; title?: string };
  CategoryBackground: { categoryId: string; bgIndex?: string; bgUrl?: string };
  CategoryShowBgSourceSetting: NoParams;
};

export const routes: Rows<Params> = {
  Category: { stacks: ['tabs'], screen: () => import('./CategoryTabScreen') },
  CategoryDetail: { vertical: true, screen: () => import('./CategoryDetail') },
  CategoryBackground: { title: ['fixed', 'background_setting'], forAdmins: true, screen: () => import('./CategoryBackground') },
  CategoryShowBgSourceSetting: { title: ['fixed', 'background_setting'], screen: () => import('./CategoryShowBgSourceSetting') },
};
