export const screens = {
  CommonFilterSelectScreen: () => import('./records/CommonFilterSelectScreen'),
  CommonCondtionSelectScreen: () => import('./records/CommonCondtionSelectScreen'),
  TimeQuantumTiming: () => import('./time/TimeQuantumTiming'),
};
