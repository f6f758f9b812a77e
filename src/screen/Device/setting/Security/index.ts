import type { Sections } from '../registry';

export const sections = { LvmiSensorConfig: () => import('./LvmiSensorConfig') } satisfies Sections;
