// What the service keeps for the AI modes of one climate device.
import type { AiModeEcoParamForm } from '#/service/aircon';
import type { AiMode, AiModeForm, AiModeStage } from '#/service/aiMode';
import type { NextControlItem } from '#/service/recommend';
import { stateOf } from '../state';
import type { Device } from '../world';

export const RECOMMENDED = '0';
const HOUR = 3600;

type AiState = {
  mode: AiMode;
  /** The user's own. */
  ruleSets: (AiModeForm & { eco?: AiModeEcoParamForm })[];
  /** The id of the rule set in force, by mode. */
  chosen: Partial<Record<string, string>>;
  /** Device ids by mode and kind of sensor: "eco person". An air conditioner binds for all modes at once: " person". */
  sensors: Partial<Record<string, string[]>>;
  /** The relays that floor heating switches. */
  controllers: string[];
  messages: NextControlItem[];
};

export const aiStateOf = stateOf((_device: Device): AiState => ({
  mode: 'manual',
  ruleSets: [],
  chosen: {},
  sensors: {},
  controllers: [],
  messages: [],
}));

export const modeNames: Record<AiMode, [english: string, chinese: string]> = {
  manual: ['Manual', '手动'],
  auto: ['Everyday', '日常'],
  eco: ['Energy saving', '节能'],
  comfort: ['Comfort', '舒适'],
  sleep: ['Sleep', '睡眠'],
};

export const isAiMode = (mode: string): mode is AiMode => Object.hasOwn(modeNames, mode);

/** A device has AI modes unless its property `aiModes` is "off". */
export const hasAiModes = ({ properties }: Device) => properties.aiModes !== 'off';

/** From and to which hour, and the lowest and highest temperature. In sleep the first figure is the phase's length. */
const recommendedStages: Record<AiMode, [number, number, number, number][]> = {
  manual: [],
  auto: [
    [6, 9, 22, 24],
    [9, 17, 24, 26],
    [17, 23, 22, 25],
    [23, 6, 20, 22],
  ],
  eco: [
    [7, 18, 26, 28],
    [18, 23, 24, 27],
    [23, 7, 18, 20],
  ],
  comfort: [
    [7, 22, 23, 25],
    [22, 7, 21, 23],
  ],
  sleep: [
    [1, 0, 24, 26],
    [2, 0, 23, 25],
    [4, 0, 21, 23],
    [1, 0, 23, 25],
  ],
};

export const emptyRuleSet = ({ deviceId }: Device, mode: AiMode): AiModeForm => ({
  id: '',
  deviceId,
  mode,
  modeName: '',
  rules: [],
  showTempMin: true,
  showTempMax: true,
  showWindSpeed: true,
  showStrategy: mode === 'auto',
});

export function recommendedRuleSet(device: Device, mode: AiMode, ruleName = ''): AiModeForm {
  const times = recommendedStages[mode].map(([from, to, min, max], index) => ({
    id: String(index + 1),
    startTime: from * HOUR,
    endTime: to * HOUR,
    tempMin: String(min),
    tempMax: String(max),
    windSpeed: '0',
    strategy: mode === 'eco' ? 'eco' : 'comfort',
  }));
  return {
    ...emptyRuleSet(device, mode),
    id: RECOMMENDED,
    rules: [{ id: '1', ruleName, ruleType: 2, repeatDays: '1,2,3,4,5,6,0', times }],
  };
}

function stageAt(hour: number, mode: AiMode, stages: AiModeStage[]) {
  if (mode === 'sleep') {
    // The phases follow each other from 22:00. Their `startTime` is how long they last.
    let left = ((hour + 2) % 24) * HOUR;
    for (const stage of stages) {
      left -= stage.startTime ?? 0;
      if (left < 0) return stage;
    }
    return undefined;
  }
  const second = hour * HOUR;
  return stages.find(({ startTime: start = 0, endTime: end = 0 }) =>
    start < end ? second >= start && second < end : second >= start || second < end,
  );
}

const lineColors: Record<AiMode, string> = { manual: '#2DCCFF', auto: '#2DCCFF', eco: '#00FFC8', comfort: '#FFB650', sleep: '#EFA9FF' };

/** One point for each hour: the middle of the band that the rule set in force keeps, or else the set temperature. */
export function curveOf(device: Device) {
  const { mode, ruleSets, chosen } = aiStateOf(device);
  const { rules } = ruleSets.find(({ id }) => id === chosen[mode]) ?? recommendedRuleSet(device, mode);
  const stages = rules.flatMap(({ times }) => times);
  return Array.from({ length: 24 }, (_, hour) => {
    const stage = stageAt(hour, mode, stages);
    const val = (Number(stage?.tempMin) + Number(stage?.tempMax)) / 2 || Number(device.values.settemp) || 24;
    return { time: `${hour}:00`, val, color: lineColors[mode] };
  });
}
