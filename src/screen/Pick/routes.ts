import type { Rows } from '#/navigation/row';
import type { DeviceTimer } from '#/service/device';
import type { PickOptions } from './records/options';

type Params = {
  CommonFilterSelectScreen: PickOptions;
  TimeQuantumTiming: {
    /** The text of `time_on` or of `time_off`. It decides whether a curtain opens or closes. */
    title: string;
    item: DeviceTimer;
  };
};

export const routes: Rows<Params> = {
  CommonFilterSelectScreen: {
    title: ['selection', 'select_device', 'select_condition'],
    right: [{ text: 'ok1' }],
    stacks: ['main', 'config'],
    inConfig: { left: { closes: 'settings' } },
    screen: () => import('./records/CommonFilterSelectScreen'),
  },
  TimeQuantumTiming: { title: ['only'], right: [{ text: 'save' }], screen: () => import('./time/TimeQuantumTiming') },
};
