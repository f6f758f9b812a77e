import type { ColorPreset } from '#/device/lightPreset';
import type { Rows, Undeclared } from '#/navigation/row';

type Params = {
  SelectLightIcon: Undeclared;
  LightQuickSetting: { deviceId: string; indexNo: number; val?: ColorPreset; title?: string };
  TempLightSelect: { deviceId: string };
};

export const routes: Rows<Params> = {
  SelectLightIcon: { title: ['fixed', 'select_icon'], background: 'background2' },
  LightQuickSetting: { title: ['nonEmpty', 'setting'] },
  TempLightSelect: { title: ['fixed', 'select_color_Temperature'] },
};
