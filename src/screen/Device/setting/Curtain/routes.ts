import type { Rows } from '#/navigation/row';

type Params = {
  CombineCurain: {
    /** Both curtains, joined by a comma, the fabric one first. */
    deviceIds?: string;
    deviceName?: string;
    homeStructId?: string;
    homeStructName?: string;
  };
  CurtainAngleSetting: { title?: string };
};

export const routes: Rows<Params> = {
  CombineCurain: { forAdmins: true, screen: () => import('./CombineCurtain') },
  CurtainAngleSetting: { title: ['present', 'sun_angle'], screen: () => import('./CurtainAngleSetting') },
};
