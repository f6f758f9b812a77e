import type { TextKey } from '#/locales/text';

/** The heater's ready-made temperatures, by their value of `cloud_mode`. */
export type GasHeaterCustomMode = {
  value: number;
  name: TextKey;
  /** Its temperature, unless the user sets that. */
  desc?: string;
  funNo?: 'cus_tem' | 'sum_wash_tem';
};

export const customModeList: readonly GasHeaterCustomMode[] = [
  { value: 7, name: '厨卫智能' },
  { value: 2, name: '婴儿洗', desc: '39℃' },
  { value: 0, name: '高温水', desc: '55℃' },
  { value: 1, name: '厨房洗', desc: '38℃' },
  { value: 3, name: '老人浴', desc: '42℃' },
  { value: 6, name: '专享温度', funNo: 'cus_tem' },
  { value: 4, name: '宠物洗', desc: '36℃' },
  { value: 5, name: '夏季洗', funNo: 'sum_wash_tem' },
];
