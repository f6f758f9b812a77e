// What the simulated home answers where it has no state. The app never imports examples.
import type { families } from '.';
import type { AiModeConfig, AiModeDetail, AiModeForm } from './aiMode';
import type { AnswerOf, Row } from './row';
import type { Candidate } from './shapes';

type Families = typeof families;

export type Examples<Family extends keyof Families> = {
  [Name in keyof Families[Family]]?: Families[Family][Name] extends Row ? AnswerOf<Families[Family][Name]> : never;
};

export const lamp = { uuid: '801', name: 'Reading lamp', desc: 'Study', categoryId: '10' } satisfies Candidate;
export const sensor = { uuid: '802', name: 'Climate sensor', desc: 'Bedroom', categoryId: '3' } satisfies Candidate;
export const relay = { uuid: '803', name: 'Valve relay', desc: 'Hall', categoryId: '15' } satisfies Candidate;
export const scene = { uuid: '804', name: 'Film night', iconIndex: 'leisuretime' } satisfies Candidate;

const names = { manual: 'Manual', auto: 'Everyday', eco: 'Eco', comfort: 'Comfort', sleep: 'Sleep' };
const day = { id: '1', startTime: 7 * 3600, endTime: 22 * 3600, tempMin: '21', tempMax: '25' };

export const aiModes = {
  names,
  detail: {
    mode: 'manual',
    modes: names,
    showMode: true,
    tempChartData: [
      { time: '7:00', val: 21 },
      { time: '22:00', val: 19 },
    ],
  } satisfies AiModeDetail,
  config: { modeId: '0', modes: [{ id: '1', modeName: 'Working week' }] } satisfies AiModeConfig,
  ruleSet: {
    id: '1',
    deviceId: '805',
    mode: 'auto',
    modeName: 'Working week',
    rules: [{ id: '1', ruleName: 'Weekdays', ruleType: 2, repeatDays: '1,2,3,4,5', times: [day] }],
    showTempMin: true,
    showTempMax: true,
  } satisfies AiModeForm,
};
