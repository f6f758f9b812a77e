import type { LightPreset } from '#/device/lightPreset';
import type { Rows } from '#/navigation/row';
import type { IconKind } from '../offers';

type Params = {
  SelectLightIcon: { deviceId: string; /** Which icons are offered; those of lights unless given. */ type?: IconKind };
  LightQuickSetting: {
    deviceId: string;
    indexNo: number;
    /** Without it, what the slot holds. */
    val?: Partial<LightPreset>;
    title?: string;
  };
  TempLightSelect: { deviceId: string };
};

export const routes: Rows<Params> = {
  SelectLightIcon: {
    title: ['fixed', 'select_icon'],
    background: 'background2',
    forAdmins: true,
    screen: () => import('./SelectLightIcon'),
  },
  LightQuickSetting: { title: ['nonEmpty', 'setting'], screen: () => import('./LightQuickSetting') },
  TempLightSelect: { title: ['fixed', 'select_color_Temperature'], screen: () => import('./TempLightSelect') },
};
