import { category, type CategoryDetailInfo } from '#/service/category';
import { call, type CallOptions } from '../call';
import { mergeDevices } from '../../home/devices';
import { readCategoryDetail } from '../../home/readPages';
import { storable } from '../../home/storable';
import { networkFirst, cacheEntry } from '../networkFirst';
import type { Operation } from '../ServiceApi';
import { splitFileName } from './room';

const detailEntry = (categoryId: unknown) => cacheEntry<CategoryDetailInfo>(`getCategoryDetail_${String(categoryId)}`);

/** The last response for a category's page. */
export const cachedCategoryDetail = (categoryId: string) => detailEntry(categoryId).read();

const getCategoryDetail: Operation<typeof category.getCategoryDetail> = (fields, options) => {
  const entry = detailEntry(fields.categoryId);
  return networkFirst(category.getCategoryDetail, fields, options, {
    read: readCategoryDetail,
    cached: () => [entry.read()].find((cached) => cached?.deviceList?.length),
    store(detail, asOf) {
      mergeDevices(detail.deviceList, asOf);
      entry.write({ ...detail, deviceList: detail.deviceList?.map(storable) });
    },
  });
};

const uploadCategoryImgBig = (fields: { categoryId: string; imgData: string; fileName: string }, options?: CallOptions) =>
  call(category.uploadCategoryImgBig, { ...fields, ...splitFileName(fields.fileName) }, options);

export const categoryOperations = { getCategoryDetail, uploadCategoryImgBig };
