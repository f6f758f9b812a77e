import { get, json } from './row';

export const aftersale = {
  getAfterSaleForm: get('/aftersale/getAfterSaleForm'),
  getAfterSaleTypeSelectList: get('/aftersale/getAfterSaleTypeSelectList', '', { cache: 'getAfterSaleTypeSelectList' }),
  getAfterSaleList: get('/aftersale/getAfterSaleList', '', { cache: 'getAfterSaleList' }),
  uploadAfterSaleFile: json('/aftersale/uploadFile', 'imgData'),
  addAfterSale: json('/aftersale/addAfterSale', 'type content contactTel files'),
};
