import { get, is, json, UPLOAD_TIMEOUT } from './row';
import type { Choice, SupportRecord, UploadedFile } from './shapes';

/** `status` runs from 1, to be dispatched, to 7, closed. Any other means revoked. */
export type AfterSaleRecord = SupportRecord & { status?: number };

export const aftersale = {
  getAfterSaleForm: get('/aftersale/getAfterSaleForm', '', { answer: is<{ contactTel?: string; agentName?: string }> }),
  getAfterSaleTypeSelectList: get('/aftersale/getAfterSaleTypeSelectList', '', {
    cache: 'getAfterSaleTypeSelectList',
    answer: is<{ list: Choice[] }>,
  }),
  getAfterSaleList: get('/aftersale/getAfterSaleList', '', { cache: 'getAfterSaleList', answer: is<{ list: AfterSaleRecord[] }> }),
  uploadAfterSaleFile: json('/aftersale/uploadFile', 'imgData', { timeout: UPLOAD_TIMEOUT, answer: is<UploadedFile> }),
  addAfterSale: json('/aftersale/addAfterSale', 'type content contactTel files'),
};
