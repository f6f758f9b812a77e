import { form, get, is, json } from './row';
import type { Candidate } from './shapes';

export type AiMode = 'manual' | 'auto' | 'eco' | 'comfort' | 'sleep';

/** The modes that a device offers, with their names. */
export type AiModeNames = Partial<Record<AiMode, string>>;

export type AiModeDetail = {
  /** None means `manual`. */
  mode?: AiMode;
  modes?: AiModeNames;
  showMode?: boolean;
  tempChartData?: { time?: string; val?: number; color?: string }[];
  tempDeviceIds?: string[];
  mapLimitLineData?: { min?: { val?: number }[]; max?: { val?: number }[] };
};

export type AiModeConfig = {
  /** The rule set in force. "0" is the recommended one. */
  modeId?: string;
  modes?: { id: string; modeName?: string }[];
  personDeviceId?: string;
  personDeviceName?: string;
  humDeviceId?: string;
  humDeviceName?: string;
  tempDeviceId?: string;
};

export type AiModeStage = {
  id: string;
  rowId?: string;
  /** Seconds from midnight. An end of 0 is the end of the day. The service leaves out a 0. */
  startTime?: number;
  endTime?: number;
  windSpeed?: string;
  controlMode?: string;
  tempMin?: string;
  tempMax?: string;
  strategy?: string;
};

export type AiModeRule = {
  id: string;
  rowId?: string;
  ruleName: string;
  ruleDesc?: string;
  ruleType?: number;
  /** Weekdays joined by ",", from 0 for Sunday. */
  repeatDays: string;
  times: AiModeStage[];
};

export type AiModeForm = {
  id: string;
  deviceId: string;
  /** An `AiMode`. */
  mode: string;
  modeName: string;
  rules: AiModeRule[];
  showTempMin?: boolean;
  showTempMax?: boolean;
  showControlMode?: boolean;
  showStrategy?: boolean;
  showWindSpeed?: boolean;
};

/** The options of an operation that lists the devices which could be bound. */
export const candidates = { result: 'plain', answer: is<{ lst?: Candidate[] }> } as const;

/**
 * What air conditioners, floor heating and fresh air have alike. `name` tells their offline copies apart.
 * Their paths begin with `base`, and have `kind` after the verb.
 */
export const aiModeRows = <const Base extends string, const Kind extends string>(name: string, base: Base, kind: Kind) => ({
  detail: get(`${base}/get${kind}AiDetail` as const, 'deviceId', { result: 'plain', answer: is<AiModeDetail> }),
  setMode: form(`${base}/set${kind}AiMode` as const, 'deviceId mode', { changes: 'climateRules' }),
  config: get(`${base}/get${kind}AiModeConfigDTO` as const, 'deviceId mode', {
    result: 'plain',
    cache: `get${name}AiModeConfigDTO`,
    loading: true,
    answer: is<AiModeConfig>,
  }),
  ruleSet: get(`${base}/get${kind}AiModeForm` as const, 'deviceId mode id=', {
    result: 'plain',
    cache: `get${name}AiModeForm`,
    answer: is<AiModeForm | undefined>,
  }),
  saveRuleSet: json(`${base}/submit${kind}AiModeForm` as const, 'homeId', { body: is<AiModeForm>, changes: 'climateRules' }),
  chooseRuleSet: form(`${base}/set${kind}AiModeCurId` as const, 'deviceId modeId mode', { changes: 'climateRules' }),
  deleteRuleSet: form(`${base}/del${kind}AiMode` as const, 'id', { changes: 'climateRules' }),
  bindSensors: form(`${base}/set${kind}AiModeBindDevice` as const, 'deviceId mode fun configDeviceIds,', { changes: 'climateRules' }),
});
