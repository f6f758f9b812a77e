import type { Rows, Undeclared } from '#/navigation/row';

type Params = {
  KavraRunning: { deviceId: string; title?: string };
  KavraDiashwasherSelectMode: Undeclared;
  KavraDiashwasherReservationList: { deviceId: string };
  KavraDiashwasherReservationEdit: Undeclared;
  KavraConfig: { deviceId: string };
  BaseSetting: { deviceId: string };
  MopSetting: Undeclared;
  HotSetting: Undeclared;
  GasHeaterSetting: { deviceId: string };
  GasHeaterCustom: { deviceId: string };
  GasHeaterTiming: { deviceId: string };
  GasHeaterTimingEdit: Undeclared;
};

export const routes: Rows<Params> = {
  KavraRunning: { vertical: true },
  KavraDiashwasherSelectMode: {},
  KavraDiashwasherReservationList: {},
  KavraDiashwasherReservationEdit: {},
  KavraConfig: { title: ['fixed', 'param_settings'] },
  BaseSetting: { title: ['spaced', 'combined_basesetting'] },
  MopSetting: { title: ['fixed', '洗拖布设置'] },
  HotSetting: { title: ['fixed', '拖布烘干模式'] },
  GasHeaterSetting: { title: ['fixed', 'more_settings'] },
  GasHeaterCustom: { title: ['fixed', '云定制'] },
  GasHeaterTiming: { title: ['fixed', '定时零冷水'] },
  GasHeaterTimingEdit: { title: ['spaced', 'combined_edit'] },
};
