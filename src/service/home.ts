import { form, get, is, json, UPLOAD_TIMEOUT } from './row';

export type HomeListEntry = { homeId: string; homeName: string; homeDesc?: string };

export type HomeManageList = { lst: HomeListEntry[] };

export type FamilyMember = {
  memberId: string;
  memberName: string;
  nickName?: string;
  remarkName?: string;
  headImg?: string;
  /** Created the home, or had it handed over. */
  admin: boolean;
  /** 0 member, 1 administrator. */
  authLevel?: number;
  tel: string;
  joinDate: string;
};

export type HomeForm = {
  homeName: string;
  cityId: string;
  cityName: string;
  canEditRoom: boolean;
  /** May delete the home as its creator, or leave it. */
  canDel: boolean;
  /** The user is the home's creator. */
  admin: boolean;
  forbidDebug: boolean;
  showForbidDebug: boolean;
  members: FamilyMember[];
  deviceNum?: number;
  roomNum?: number;
};

/** What the lists of floors and rooms have alike. `structDesc` is a line that the service composes. */
export type ManagedStruct = { structId: string; structName?: string; structDesc?: string; structPropertyId?: string; bgIndex?: string };

export type LayerRecord = ManagedStruct & { iconIndex?: string };

/** `parentId` is its floor, `bgImgPath` the address of an uploaded background. */
export type ManagedRoom = ManagedStruct & { parentId?: string; bgImgPath?: string };

export type StructManageList<Struct> = { lst?: Struct[]; canAdd?: boolean };

/** A sound that scenes can play. Without an `id` it is saved as a new one. */
export type MusicClip = {
  id?: string;
  musicName: string;
  musicUrl: string;
  sourceUploadMethod?: number;
  recordData?: string | null;
};

/** One for each `type`; 1 holds the light presets. `deviceConfig` is JSON text, and `id` is empty until it is stored. */
export type HomeConfig = { id: string; homeId: string; memberId?: string; type?: number; deviceConfig: string };

export const home = {
  getFamilyHomeManageList: get('/home/getFamilyHomeManageList', '', { result: 'plain', answer: is<HomeManageList> }),
  getAdminHomeManageList: get('/home/getAdminHomeManageList', '', { result: 'plain', answer: is<HomeManageList> }),
  getHomeForm: get('/home/getHomeForm', 'homeId', { answer: is<HomeForm> }),
  addHome: json('/home/addHome', 'homeName cityId cityName addDefaultStruct structType', { changes: 'homes' }),
  delHome: form('/home/delHome', 'homeId', { anywhere: true }),
  changeHomeAdmin: form('/home/transferHomeOwner', 'homeId memberId', { changes: 'homes' }),
  setFamilyMemberAuthLevel: form('/home/setFamilyMemberAuthLevel', 'homeId memberId authLevel', { changes: 'homes' }),
  setFamilyMemberRemark: form('/home/setFamilyMemberRemark', 'homeId memberId remarkName', { changes: 'homes' }),
  getMusicFragList: get('/home/getSonosClipMusicList', '', { answer: is<MusicClip[]> }),
  addMusicFrag: json('/home/saveSonosClipMusic', '', {
    result: 'envelope',
    body: is<MusicClip>,
    timeout: UPLOAD_TIMEOUT,
    changes: 'clips',
  }),
  delMusicFrag: form('/home/delSonosClipMusic', 'id', { changes: 'clips' }),
  getHomeConfig: get('/home/getHomeConfig', '', { answer: is<HomeConfig[]> }),
  addOrUpdateConfig: json('/home/addOrUpdateConfig', '', { body: is<HomeConfig> }),
  modifyHomeName: form('/home/modifyHomeName', 'homeName homeId', { result: 'plain', changes: 'homes' }),
  modifyCityId: form('/home/modifyCityId', 'cityId homeId', { result: 'plain', changes: 'homes' }),
  setHomeForbidDebugStatus: form('/home/setHomeForbidDebugStatus', 'homeId forbid', { result: 'plain', changes: 'homes' }),
  getLayerManageList: get('/home/getLayerManageList', 'homeId', { result: 'plain', answer: is<StructManageList<LayerRecord>> }),
  delStructs: form('/home/delStructs', 'homeId structIds,', { result: 'plain', changes: 'rooms' }),
  addOrUpdateLayer: json('/home/addOrUpdateLayer', 'structName homeId structId structPropertyId iconIndex bgIndex', {
    result: 'plain',
    changes: 'rooms',
  }),
  getRoomManageList: get('/home/getRoomManageList', 'homeId layerId', { result: 'plain', answer: is<StructManageList<ManagedRoom>> }),
  addOrUpdateRoom: json('/home/addOrUpdateRoom', 'structName homeId parentId structId structPropertyId bgImgPath bgIndex', {
    changes: 'rooms',
    result: 'plain',
  }),
};
