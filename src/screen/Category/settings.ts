import { bit, setting } from '#/core/storage/setting';

export const {
  get: getCategoryScreenGridMode,
  set: setCategoryScreenGridMode,
  use: useCategoryScreenGridMode,
} = setting('category_screen_grid_mode', bit());
export const {
  get: getCategoryScreenShowBgSource,
  set: setCategoryScreenShowBgSource,
  use: useCategoryScreenShowBgSource,
} = setting('category_screen_show_bg_source', bit(true));
