import type { NoParams, Rows, Undeclared } from '#/navigation/row';

type Params = {
  Category: NoParams;
  CategoryDetail: { id: string; title?: string };
  CategoryBackground: Undeclared;
  CategoryShowBgSourceSetting: NoParams;
};

export const routes: Rows<Params> = {
  Category: { stacks: ['tabs'] },
  CategoryDetail: { vertical: true },
  CategoryBackground: { title: ['fixed', 'background_setting'] },
  CategoryShowBgSourceSetting: { title: ['fixed', 'background_setting'] },
};
