import { form, get, is, json } from './row';

export const category = {
  getCategoryList: get('/category/getCategoryList', '', { cache: 'getCategoryList' }),
  getCategoryDetail: get('/category/getCategoryDetail', 'categoryId', { result: 'plain' }),
  topCategory: form('/category/topCategory', 'categoryId'),
  favCategory: form('/category/favCategory', 'ids,'),
  unFavCategory: form('/category/unFavCategory', 'ids,'),
  triggerCategoryBtn: json('/category/triggerBtn', '?btnId', { body: is<unknown> }),
  getCategorySelfImgListDTO: get('/category/getSelfImgListDTO', 'categoryId', { cache: 'getCategorySelfImgListDTO' }),
  uploadCategoryImgBig: json('/category/uploadCategoryImgBig', '?categoryId imgData suffix fileName'),
  delCategorySelfImg: form('/category/delSelfImg', 'id'),
  modifyCategoryBgImg: form('/category/modifyCategoryBgImgV2', 'categoryId imgIndex imgPath'),
  sortStructCategorys: json('/category/sortStructCategorys', '?structId', { body: is<readonly string[]> }),
};
