import type { Examples } from './example';

export const recommend: Examples<'recommend'> = {
  getNextControlList: { list: [{ id: '1', imgIndex: 'temp', title: '18:00', content: 'Cool to 25 °C' }] },
};
