import type { Rows, Undeclared } from '#/navigation/row';

type Params = {
  SimBedTiming: { deviceId: string };
  SimBedTimingEdit: Undeclared;
};

export const routes: Rows<Params> = {
  SimBedTiming: { title: ['fixed', 'timing'] },
  SimBedTimingEdit: { title: ['fixed', 'timing'] },
};
