import type { Rows } from '#/navigation/row';
import type { DeviceTimer } from '#/service/device';
import type { PickChoice, PickLook, RowSource } from './records/options';

type Params = {
  CommonFilterSelectScreen: PickLook;
  TimeQuantumTiming: {
    title: string;
    /** Whether the timer switches its device on, or opens it. */
    on: boolean;
    item: DeviceTimer;
  };
};

type Answers = { CommonFilterSelectScreen: PickChoice };

type Callbacks = { CommonFilterSelectScreen: RowSource };

export const routes: Rows<Params, Answers, Callbacks> = {
  CommonFilterSelectScreen: {
    title: ['nonEmpty', 'select_device'],
    right: [{ text: 'ok1' }],
    stacks: ['main', 'config'],
    noLink: true,
    screen: () => import('./records/CommonFilterSelectScreen'),
  },
  TimeQuantumTiming: { title: ['only'], right: [{ text: 'save' }], noLink: true, screen: () => import('./time/TimeQuantumTiming') },
};
