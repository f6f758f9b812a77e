import type { CategoryRecord, DeviceRecord } from './records';
import type { SelfImgList } from './room';
import { form, get, is, json, UPLOAD_TIMEOUT } from './row';

export type CategoryListPage = { list: CategoryRecord[] };

/** `sortStructIds` are the rooms in the order in which they are shown. */
export type CategoryDetailInfo = Partial<CategoryRecord> & { deviceList?: DeviceRecord[]; sortStructIds?: string[] };

export const category = {
  getCategoryList: get('/category/getCategoryList', '', { cache: 'getCategoryList', answer: is<CategoryListPage> }),
  getCategoryDetail: get('/category/getCategoryDetail', 'categoryId', { result: 'plain', ownReader: true, answer: is<CategoryDetailInfo> }),
  topCategory: form('/category/topCategory', 'categoryId', { changes: 'categories' }),
  favCategory: form('/category/favCategory', 'ids,', { changes: ['categories', 'favourites'] }),
  unFavCategory: form('/category/unFavCategory', 'ids,', { changes: ['categories', 'favourites'] }),
  triggerCategoryBtn: json('/category/triggerBtn', '?btnId', { body: is<unknown> }),
  getCategorySelfImgListDTO: get('/category/getSelfImgListDTO', 'categoryId', {
    cache: 'getCategorySelfImgListDTO',
    answer: is<SelfImgList>,
  }),
  uploadCategoryImgBig: json('/category/uploadCategoryImgBig', '?categoryId imgData suffix fileName', { timeout: UPLOAD_TIMEOUT }),
  delCategorySelfImg: form('/category/delSelfImg', 'id'),
  modifyCategoryBgImg: form('/category/modifyCategoryBgImgV2', 'categoryId imgIndex= imgPath=', { changes: ['categories', 'favourites'] }),
  sortStructCategories: json('/category/sortStructCategorys', '?structId', { body: is<readonly string[]> }),
};
