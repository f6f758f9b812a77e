import type { Examples } from './example';

export const common: Examples<'common'> = {
  getCities: {
    list: [
      { label: 'Zhejiang', value: '33', children: [{ label: 'Hangzhou', value: '3301', children: [{ label: 'Xihu', value: '330106' }] }] },
    ],
  },
};
