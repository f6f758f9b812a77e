// Everything that the stores keep passes these readers first. A malformed field is dropped, and so is a record without an id.
import type { CategoryRecord, DeviceRecord, FloorRecord, FunEntry, RoomRecord, SceneRecord } from '#/service/records';
import { checkSafeStr } from '../format/check';
import { asText } from '../request/http';
import {
  flag,
  list,
  number,
  openRecord,
  strictText,
  table,
  text,
  textOrNumber,
  withDefault,
  type Reader,
  type Readers,
} from '../request/readers';

/** Function values and properties are text, and some of them are JSON that may arrive already parsed. */
const anyAsText: Reader<string> = (value) => (value == null ? undefined : asText(value));

/** A numeric state, whose 0 and 1 may arrive as booleans. */
const state: Reader<number> = (value) => (typeof value === 'boolean' ? Number(value) : number(value));

/** The service spells page types in any case. */
const lowered: Reader<string> = (value) => strictText(value)?.toLowerCase();

/** The service may spell out that there is none: "null". */
const description: Reader<string> = (value) => {
  const words = text(value);
  return words && checkSafeStr(words);
};

const unchecked: Reader<unknown> = (value) => value;

export const readProperties = table(anyAsText);

const readFun = openRecord<FunEntry>(
  {
    funNo: text,
    funNoName: text,
    funVal: anyAsText,
    canControl: flag,
    canRead: flag,
    valType: textOrNumber,
    minVal: textOrNumber,
    maxVal: textOrNumber,
    step: textOrNumber,
    scale: textOrNumber,
    unit: text,
    validVals: list(anyAsText),
    funVals: table(text),
  },
  'funNo',
);

export const readDevice = openRecord<DeviceRecord>(
  {
    uuid: text,
    cDevId: textOrNumber,
    cloudId: text,
    name: text,
    categoryId: text,
    pageType: lowered,
    online: flag,
    canControl: flag,
    roomId: text,
    roomName: text,
    iconIndex: textOrNumber,
    iconUrl: strictText,
    desc: description,
    openId: text,
    supportLocal: flag,
    wirelessTag: state,
    lastTag: state,
    instanceType: textOrNumber,
    wirelessNetId: text,
    parentId: text,
    appDeviceTypeId: text,
    wirelessCategoryId: text,
    gwConnectStatus: flag,
    gatewayRole: number,
    forbidVoice: flag,
    forbidStatStatus: flag,
    hideStatus: flag,
    demo: flag,
    fromOpenPanel: flag,
    openPanelId: text,
    openDeviceId: text,
    rnBundleAndroidUrl: strictText,
    rnBundleIosUrl: strictText,
    openPanelRuleUnits: list(openRecord<{ ruleJson?: string }>({ ruleJson: anyAsText })),
    panelMap: anyAsText,
    funList: list(readFun),
    mapFunValShowNames: table(table(text)),
    properties: readProperties,
  },
  'uuid',
);

export const readScene = openRecord<SceneRecord>(
  {
    uuid: text,
    name: text,
    desc: description,
    iconIndex: text,
    iconUrl: strictText,
    roomId: text,
    sceneType: number,
    childIdList: list(text),
    status: state,
    sceneStatus: state,
    loopSceneStatus: state,
    logicDistributedSyncStatus: number,
    canClick: flag,
    canEdit: flag,
    canControl: flag,
    forbidVoice: flag,
    hideStatus: state,
    jumpUrl: strictText,
  },
  'uuid',
);

const name = withDefault(text, '');
const card = { uuid: text, name, desc: text, bgIndex: text, bgUrl: strictText, smallBgUrl: strictText, fav: flag };

export const roomFields: Readers<RoomRecord> = { ...card, parentId: text, showSetting: flag };
export const readRoom = openRecord<RoomRecord>(roomFields, 'uuid');

export const readFloors = list(openRecord<FloorRecord>({ uuid: text, name, rooms: withDefault(list(readRoom), []) }, 'uuid'));

type CategoryButton = NonNullable<CategoryRecord['lstBtn']>[number];

export const categoryFields: Readers<CategoryRecord> = {
  ...card,
  iconIndex: text,
  lstBtn: list(openRecord<CategoryButton>({ btnId: text, btnName: name, btnParams: unchecked }, 'btnId')),
};
export const readCategory = openRecord<CategoryRecord>(categoryFields, 'uuid');
