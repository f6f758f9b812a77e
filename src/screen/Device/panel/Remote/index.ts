import type { Panels } from '../registry';

export const panels: Panels = {
  RemoteSamSung: () => import('./television/SamsungTv'),
};
