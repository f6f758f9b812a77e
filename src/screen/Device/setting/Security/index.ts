import type { Sections } from '../registry';

export const sections: Sections = { LvmiSensorConfig: () => import('./LvmiSensorConfig') };
