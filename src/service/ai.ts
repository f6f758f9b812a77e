import type {
  ActFunJsonConfig,
  ConditionSelectEntry,
  SceneForm,
  SceneFunInfo,
  SceneTarget,
  SceneTemplateDevice,
  SceneTemplateEntry,
  SceneTemplateForm,
  SceneVariable,
} from './ai.types';
import type { Page, SceneRecord } from './records';
import type { SceneTriggerLogDay, SceneTriggerLogDetail } from './sceneLog.types';
import { form, get, is, json } from './row';

export type SceneList = { lstScene?: SceneRecord[]; canOperate?: boolean; showLoopSceneTemp?: boolean };

export const ai = {
  getSceneListReply: get('/ai/getSceneList', '', { result: 'reply', ownReader: true, answer: is<SceneList> }),
  setSceneHideStatus: form('/ai/setSceneHideStatus', 'sceneId hideStatus', { changes: 'scenes' }),
  favScene: form('/ai/favScene', 'ids,', { changes: 'favourites' }),
  unFavScene: form('/ai/unFavScene', 'ids,', { changes: 'favourites' }),
  sortRoomScenes: json('/ai/sortRoomScenes', '?structId', { body: is<readonly string[]> }),
  getConActSelectList: get('/ai/getDeviceConActSelectList', 'sceneId= tempId= structId= sceneType= fromType= type netDeviceId=', {
    paths: { '1': '/ai/getDeviceConActSelectList', '2': '/ai/getSceneConActSelectList', '4': '/ai/getSkillConActSelectListV2' },
    cache: 'getConActSelectList',
    answer: is<{ lst?: SceneTarget[] }>,
  }),
  getConFunInfo: get('/ai/getDeviceConFunInfoV2', 'sceneId= conditionId tempId= structId= sceneType= fromType= valueType=', {
    paths: {
      '1': '/ai/getDeviceConFunInfoV2',
      '2': '/ai/getSceneConFunInfoV2',
      '4': '/ai/getSkillConFunInfoV2',
      '5': '/ai/getWeatherConFunInfo',
    },
    cache: 'getConFunInfo',
    answer: is<{ lstFun?: SceneFunInfo[] }>,
  }),
  getActFunInfo: get('/ai/getDeviceActFunInfoV2', 'sceneId= resultId resultKey= tempId= structId= sceneType= fromType= valueType=', {
    paths: { '1': '/ai/getDeviceActFunInfoV2', '2': '/ai/getSceneActFunInfoV2', '4': '/ai/getSkillActFunInfoV2' },
    cache: 'getActFunInfo',
    answer: is<{ lstFun?: SceneFunInfo[] }>,
  }),
  getSceneForm: get('/ai/getSceneFormV2', 'sceneId= tempId= structId= sceneType= structIds,= categoryIds,=', {
    answer: is<Partial<SceneForm>>,
  }),
  saveScene: json('/ai/saveScene', '', { body: is<Partial<SceneForm>>, changes: 'scenes' }),
  getSceneDetail: get('/ai/getSceneDetail', 'sceneId', { answer: is<SceneRecord> }),
  delScene: form('/ai/delScene', 'sceneId', { changes: 'scenes' }),
  delSceneBatch: json('/ai/delSceneBatch', '', { body: is<readonly string[]>, changes: 'scenes' }),
  setSceneHideStatusBatch: json('/ai/setSceneHideStatusBatch', '?hideStatus', { body: is<readonly string[]>, changes: 'scenes' }),
  setSceneForbidVoiceStatus: form('/ai/setSceneForbidVoiceStatus', 'sceneId forbidVoiceStatus', { changes: 'scenes' }),
  getSceneVoiceAlias: get('/ai/getSceneVoiceAlias', 'sceneId', { answer: is<string[]> }),
  setSceneVoiceAlias: json('/ai/setSceneVoiceAlias', '?sceneId', { body: is<readonly string[]> }),
  updateSceneTriggerJumpAppUrl: form('/ai/updateSceneTriggerJumpAppUrl', 'sceneId url'),
  getSupportDistributeHost: get('/ai/getSupportDistributeHost', '', { answer: is<{ list?: { uuid: string; name: string }[] }> }),
  syncSceneLogicDistribute: form('/ai/syncSceneLogicDistribute', 'sceneId'),
  clearSceneLogicDistribute: form('/ai/clearSceneLogicDistribute', 'sceneId'),
  getSceneConditionSelectList: get('/ai/getSceneConditionSelectList', 'sceneId= sceneType= netDeviceId=', {
    answer: is<{ list?: ConditionSelectEntry[] }>,
  }),
  getDeviceActFunJsonConfig: get('/ai/getDeviceActFunJsonConfig', 'funNo resultId', {
    cache: 'getDeviceActFunJsonConfig',
    answer: is<ActFunJsonConfig>,
  }),
  getSceneAuth: get('/ai/getSceneAuth', '', { ownReader: true, answer: is<{ canOperate?: boolean }> }),
  getSceneConfig: get('/ai/getSceneConfig', '', { answer: is<{ showVariable?: boolean; showMusicClip?: boolean }> }),
  getSceneListCache: get('/ai/getSceneList', '', { cache: 'getSceneList', loading: true, answer: is<SceneList> }),
  getSceneTemplateDetailDTO: get('/ai/getSceneTemplateDetailDTO', 'tempId homeStructId=', { answer: is<SceneTemplateForm> }),
  saveSceneTemplateDetailDTO: json('/ai/saveSceneTemplateDetailDTO', '', { body: is<SceneTemplateForm>, changes: 'scenes' }),
  getSceneTemplateAssignDeviceListDTO: get('/ai/getSceneTemplateAssignDeviceListDTO', 'dataKey funNo= homeStructId=', {
    answer: is<SceneTemplateDevice[]>,
  }),
  getVariableList: get('/ai/getVariableList', 'varName=', { answer: is<{ lst?: SceneVariable[] }> }),
  addVariable: form('/ai/addVariable', 'varType varName', { changes: 'variables' }),
  delVariable: form('/ai/delVariable', 'uuid', { changes: 'variables' }),
  getSceneTempList: get('/ai/getSceneTempList', 'structId', { result: 'reply', answer: is<Record<string, string>> }),
  getSceneActionCategorySelectDTO: get('/ai/getSceneActionCategorySelectDTO', '', {
    result: 'reply',
    answer: is<{ showCall?: boolean; callRemainNum?: number }>,
  }),
  getSceneCanAddTempListDTO: get('/ai/getSceneCanAddTempListDTO', 'structId= templateType', {
    result: 'reply',
    answer: is<{ tempList?: SceneTemplateEntry[]; recommendList?: SceneTemplateEntry[] }>,
  }),
  getSceneTriggerLog4Page: get('/ai/getSceneTriggerLog4Page', 'sceneId= pageNo pageSize queryKey beginTime= endTime= jump=', {
    result: 'silent',
    answer: is<Page<SceneTriggerLogDay>>,
  }),
  delTriggerLog: form('/ai/delTriggerLog', '', { result: 'reply' }),
  getSceneTriggerLogDetail: get('/ai/getSceneTriggerLogDetail', 'logId=', { result: 'silent', answer: is<SceneTriggerLogDetail> }),
  getClickSceneList: get('/ai/getSceneList', '', { result: 'reply', fixed: { click: 1 }, answer: is<SceneList> }),
};
