import { uploaded, type Examples } from './example';

export const aftersale: Examples<'aftersale'> = {
  getAfterSaleForm: { contactTel: '13800000001', agentName: 'Lakeside Home Systems' },
  getAfterSaleTypeSelectList: {
    list: [
      { label: 'Repair', value: '1' },
      { label: 'Installation', value: '2' },
    ],
  },
  getAfterSaleList: {
    list: [{ typeName: 'Repair', createTime: '2025-05-12 09:30', content: 'The bedroom curtain stops halfway.', files: [], status: 5 }],
  },
  uploadAfterSaleFile: uploaded,
};
