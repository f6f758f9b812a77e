/** The editor sends back all that it was given, so records also carry fields that are not named here. */
type SceneItem = {
  /** Given by the service: empty for a new item. */
  uuid: string;
  /** The editor's own key, unique within a list. */
  randomId?: number | string;
};

type FunItem = SceneItem & {
  iconIndex?: string;
  name?: string;
  desc?: string;
  funNo: string;
  funNoName?: string;
  funVal: string;
  funValName?: string;
  nameI18nKey?: string | null;
  valI18nKey?: string | null;
  varType?: number | null;
  /** 1: the gateway can do this item by itself. */
  logicDistributedTaskTag?: number | null;
};

/** A trigger or an additional condition. */
export type SceneConditionItem = FunItem & {
  /** 1 device or variable, 2 scene, 4 skill, 5 weather. */
  conditionType?: number;
  /** "var" for a variable. */
  conditionKey?: string;
  conditionId: string;
  /** 0 equal, 1 greater, 2 less. */
  compareType?: number;
  /** Milliseconds for which the state must last. */
  funValContinueTime?: number | null;
  supportCheckContinueTime?: boolean;
  protocol?: number;
  resolveType?: number | null;
  resultId?: string;
};

/** An action. */
export type SceneResultItem = FunItem & {
  /** 1 device or variable, 2 scene, 3 a room's category, 4 skill, 5 notice, 6 phone call. */
  resultType?: number;
  resultKey?: string;
  resultId: string;
  delayType?: number;
  /** Milliseconds. */
  delayTime?: number;
  sort?: number | null;
  waitResult?: number;
  funShowType?: string;
  forbidSelect?: boolean;
  forbidDelay?: boolean;
  forbidCopy?: boolean;
  forbidDel?: boolean;
};

export type SceneAssignDate = { timeStart: string; timeEnd?: string; timeName?: string; type?: number; lunarTag?: number };

export type SceneTimeItem = SceneItem & {
  /** 0 a schedule, 1 a period in which the scene is in force. */
  valType?: number;
  /** Milliseconds from midnight, sunrise or sunset. A period has two, joined by "|". */
  timeLimit: string;
  /** One digit for each end: 0 clock, 1 sunrise, 2 sunset. */
  timeType: string;
  startTimeType?: boolean;
  endTimeType?: boolean;
  /** 1 daily, 2 weekly, 3 monthly, 4 yearly, 5 dates, 6 ranges of dates. */
  repeatType?: number;
  repeatDays?: string;
  assignDates?: SceneAssignDate[];
  timeStatus?: number;
};

/** `type` 1 is arriving, any other leaving. */
export type SceneLocationItem = SceneItem & {
  type?: number;
  latitude?: number;
  longitude?: number;
  radius?: number;
  address?: string;
  iconIndex?: string;
};

export type SceneSubState = {
  sceneId: string;
  showType?: number;
  /** 1 any of the additional conditions, 2 all. */
  statusCheckType?: number;
  statusList: SceneConditionItem[];
  timeList: SceneTimeItem[];
  resultList: SceneResultItem[];
};

/** Without a `sceneId` it is saved as a new scene. */
export type SceneForm = Omit<SceneSubState, 'showType'> & {
  sceneName: string;
  sceneDesc?: string;
  iconIndex: string;
  /** Its room or floor. */
  structId: string;
  structName?: string;
  notifyStatus: number;
  /** 1 run by a tap, 0 automatic. */
  clientClick: number;
  sceneType: number;
  /** 1 enabled. */
  sceneStatus: number;
  triggerList: SceneConditionItem[];
  weatherList?: unknown[];
  locationList: SceneLocationItem[];
  /** -1 is endless. */
  loopCount: number;
  intervalTime: number;
  holdTime: number;
  tempId?: string;
  sortable?: boolean;
  canDel?: boolean;
  showLocation?: boolean;
  showWeather?: boolean;
  children: SceneSubState[];
  supportI18n?: boolean;
  netDeviceId?: string;
  netDeviceName?: string;
};

/** Something that a condition can watch or an action can set. */
export type SceneTarget = {
  uuid: string;
  name: string;
  desc?: string;
  iconIndex?: string;
  key?: string;
  structId?: string;
  roomId?: string;
  categoryId?: string;
};

export type SceneFunInfo = {
  funNo: string;
  funNoName: string;
  funShowType?: string;
  /** 4 a range of numbers, any other a list of values. */
  valType?: number;
  funVals?: Record<string, string>;
  funValSelectList?: { label: string; value: string }[];
  minVal?: number;
  maxVal?: number;
  step?: number;
  scale?: number;
  unit?: string;
  lstCompareType?: number[];
  supportCheckContinueTime?: boolean;
  protocol?: number;
  resolveType?: number;
  nameI18nKey?: string;
  valI18nKeys?: Record<string, string>;
  innerFunNo?: string;
};

/** One field of a value that the service describes. */
export type JsonConfigItem = {
  key: string;
  keyName?: string;
  /** 1 or 2 a choice of `vals`, 3 a text, 4 a number. */
  valType?: number;
  vals?: Record<string, string>;
  val?: string | number | boolean;
  hide?: boolean;
  readOnly?: boolean;
  minVal?: number;
  maxVal?: number;
  step?: number;
  scale?: number;
  /** The value goes into the action's `valI18nKey`. */
  useInI18nKey?: boolean;
};

/** The value's name comes from `showStrTpl`, an ICU message, or else from `showStr`, which has field keys in braces. */
export type ActFunJsonConfig = { vals?: JsonConfigItem[]; valI18nKey?: string; showStrTpl?: string; showStr?: string };

export type ConditionSelectEntry = { title: string; desc?: string; icon?: string; color?: string; route: string };

export type SceneVariable = { uuid: string; name: string; varType?: number; currentVal?: string };

export type SceneTemplateEntry = { tempId: string; title: string; desc?: string; icon?: string; color?: string; sceneType?: number };

export type SceneTemplateItemDetail = Partial<FunItem> & {
  id?: string;
  dataKey: string;
  templateId?: string;
  /** 1 trigger, 2 additional condition, 3 action. */
  dataType?: number;
  /** 1 the user assigns devices, 2 weather, 3 scene. */
  dataTag?: number;
  /** 1: it needs at least one device. */
  requiredStatus?: number;
  deviceId?: string;
  funShowType?: string;
  compareType?: number;
  delayTime?: number;
  sort?: number;
  waitResult?: number;
};

/** An item, or another row of the template: by its key, or whole. */
type Assigned<Item> = Item | string | { detail: SceneTemplateItemDetail };

export type SceneTemplateRow = {
  detail?: SceneTemplateItemDetail;
  categoryName?: string;
  parentCategoryId?: string;
  triggerList?: Assigned<SceneConditionItem>[];
  statusList?: Assigned<SceneConditionItem>[];
  resultList?: Assigned<SceneResultItem>[];
};

/** Only shown. A template may give its times in seconds, or as ready texts. */
export type SceneTemplateTimeItem = Partial<Omit<SceneTimeItem, 'assignDates'>> &
  Partial<Record<'timeName' | 'startTime' | 'endTime' | 'valName' | 'timeDesc' | 'repeatName' | 'dateName', string>> & {
    assignDates?: (SceneAssignDate | string)[];
  };

export type SceneTemplateState = { statusCheckType?: number; dataList: SceneTemplateRow[]; timeList?: SceneTemplateTimeItem[] };

export type SceneTemplateForm = SceneTemplateState & {
  tempName: string;
  iconIndex?: string;
  clientClick?: number;
  children?: SceneTemplateState[];
  structId?: string;
};

export type SceneTemplateDevice = {
  deviceId: string;
  deviceName: string;
  iconIndex?: string;
  desc?: string;
  homeStructId?: string;
  deviceCategoryId?: string;
};
