import { SceneType } from '../scene/run';
import type { ActionPlan, ScenePlan } from './plan';

const off = (...devices: string[]) => devices.map((device): ActionPlan => [device, 'switch', 'false']);
const arm = (type: 1 | 2): ActionPlan => [
  'Alarm',
  'status',
  JSON.stringify({ status: 1, type }),
  0,
  type === 1 ? 'Armed at home' : 'Armed away',
];
const downstairsOff = off('Floor lamp', 'Light strip', 'Dining light', 'Wall light', 'Speaker');

export const familyScenes: ScenePlan[] = [
  {
    name: 'Good night',
    icon: 'night',
    room: 'Bedroom',
    does: [...downstairsOff, ...off('Reading light'), ['Curtains', 'status', '2'], ['Bedroom curtains', 'night_status', '2'], arm(1)],
  },
  {
    name: 'Read',
    icon: 'read',
    room: 'Study',
    does: [['Reading light', 'bright', '100'], ['Floor lamp', 'bright', '40'], ['Blinds', 'position', '50'], ...off('Speaker')],
  },
  {
    name: 'Wake up',
    icon: 'morning',
    room: 'Bedroom',
    does: [
      ['Alarm', 'status', JSON.stringify({ status: 0, type: 1 }), 0, 'Disarmed'],
      ['Bedroom curtains', 'night_status', '1'],
      ['Curtains', 'status', '1'],
      ['Ceiling light', 'bright', '30'],
      ['Coffee machine', 'switch', 'true'],
      ['Speaker', 'playstatus', 'true', 3000],
    ],
  },
  {
    name: 'Leave home',
    icon: 'goout',
    room: 'Hall',
    does: [...downstairsOff, ...off('Reading light', 'Ceiling light', 'Bedside lamp', 'Air conditioner', 'Coffee machine'), arm(2)],
  },
  {
    name: 'Film night',
    icon: 'cinema',
    room: 'Lounge',
    opens: 'Film player',
    does: [
      ['Curtains', 'status', '2'],
      ['Floor lamp', 'bright', '10'],
      ['Light strip', 'rgb', '#3D2A80'],
      ['Amplifier', 'switch', 'true'],
    ],
  },
  {
    name: 'Party colours',
    icon: 'party',
    room: 'Lounge',
    sceneType: SceneType.loop,
    loopCount: 10,
    intervalTime: 2000,
    does: ['#FF3D7F', '#FFB300', '#00C2FF'].map((colour, index) => ['Light strip', 'rgb', colour, index * 2000]),
  },
  {
    name: 'Next mood',
    icon: 'romantic',
    room: 'Lounge',
    sceneType: SceneType.switch,
    does: [['Read'], ['Film night']],
  },
  {
    name: 'Dinner',
    icon: 'dinner',
    room: 'Kitchen',
    sceneType: SceneType.multi,
    states: [
      {
        while: [['Dining light', 'switch', 'false']],
        does: [
          ['Dining light', 'bright', '70'],
          ['Worktop light', 'bright', '20'],
        ],
      },
      { while: [['Dining light', 'switch', 'true']], does: [...off('Dining light'), ['Worktop light', 'bright', '0']] },
    ],
  },
  {
    name: 'Welcome home',
    icon: 'athome',
    room: 'Hall',
    sceneType: SceneType.gateway,
    gateway: 'Gateway',
    does: [
      ['Porch light', 'switch', 'true'],
      ['Stair light', 'switch', 'true'],
    ],
  },
  {
    name: 'Light on the stairs',
    icon: 'intelligentlight',
    room: 'Hall',
    when: [['Hall motion', 'status', 'true']],
    does: [
      ['Stair light', 'switch', 'true'],
      ['Stair light', 'switch', 'false', 60_000],
    ],
  },
  {
    name: 'Holiday lights',
    icon: 'bright',
    room: 'Lounge',
    hideStatus: 1,
    does: [
      ['Fairy lights', 'switch', 'true'],
      ['Porch light', 'switch', 'true'],
    ],
  },
];
