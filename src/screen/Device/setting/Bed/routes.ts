import type { Rows } from '#/navigation/row';

type Params = {
  SimBedTiming: { deviceId: string };
  SimBedTimingEdit: { deviceId: string; /** From 0. */ alarmIndex: number };
};

export const routes: Rows<Params> = {
  SimBedTiming: { title: ['fixed', 'timing'], screen: () => import('./SimBedTiming') },
  SimBedTimingEdit: { title: ['fixed', 'timing'], screen: () => import('./SimBedTimingEdit') },
};
