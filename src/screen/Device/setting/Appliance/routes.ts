import type { Rows } from '#/navigation/row';

type Params = {
  KavraRunning: { deviceId: string; title?: string };
  KavraDiashwasherSelectMode: { deviceId: string };
  KavraDiashwasherReservationList: { deviceId: string };
  KavraDiashwasherReservationEdit: { deviceId: string };
  KavraConfig: { deviceId: string };
  BaseSetting: { deviceId: string };
  MopSetting: { deviceId: string };
  HotSetting: { deviceId: string };
  GasHeaterSetting: { deviceId: string };
  GasHeaterCustom: { deviceId: string };
  GasHeaterTiming: { deviceId: string };
  /** The heater's slot. One that holds no timer gets a new one. */
  GasHeaterTimingEdit: { deviceId: string; timerNumber: number };
};

export const routes: Rows<Params> = {
  KavraRunning: { vertical: true, screen: () => import('./KavraRunning') },
  KavraDiashwasherSelectMode: { title: ['fixed', '选择模式'], screen: () => import('./DishwasherModes') },
  KavraDiashwasherReservationList: { title: ['fixed', '预约洗碗'], screen: () => import('./DishwasherReservation') },
  KavraDiashwasherReservationEdit: { title: ['fixed', '机器预约'], screen: () => import('./DishwasherReservationEdit') },
  KavraConfig: { title: ['fixed', 'param_settings'], screen: () => import('./KavraConfig') },
  BaseSetting: { title: ['spaced', 'combined_basesetting'], screen: () => import('./BaseSetting') },
  MopSetting: { title: ['fixed', '洗拖布设置'], screen: () => import('./MopSetting') },
  HotSetting: { title: ['fixed', '拖布烘干模式'], screen: () => import('./HotSetting') },
  GasHeaterSetting: { title: ['fixed', 'more_settings'], screen: () => import('./GasHeaterSetting') },
  GasHeaterCustom: { title: ['fixed', '云定制'], screen: () => import('./GasHeaterCustom') },
  GasHeaterTiming: { title: ['fixed', '定时零冷水'], screen: () => import('./GasHeaterTiming') },
  GasHeaterTimingEdit: { title: ['spaced', 'combined_edit'], screen: () => import('./GasHeaterTimingEdit') },
};
