// The AI modes of air conditioners, floor heating and fresh-air units.
import type { AiModeForm } from '#/service/aiMode';
import { CategoryEnum } from '#/service/kinds';
import { aiStateOf, curveOf, emptyRuleSet, hasAiModes, isAiMode, modeNames, RECOMMENDED, recommendedRuleSet } from '../cloud/aiModes';
import type { Context } from '../cloud/context';
import { text, type Handlers } from '../cloud/handler';
import { candidate } from '../cloud/records';
import { refuse } from '../cloud/refuse';
import { deviceOf, listOf, managedHome, nameOf, withHidden } from '../cloud/things';
import { funNamed } from '../device/behaviour';
import { newId, type Device, type Home } from '../world';

type OfDevice = { deviceId: string };
type OfMode = OfDevice & { mode: string };

const modeOf = (mode: string) => (isAiMode(mode) ? mode : refuse('This mode does not exist.', '模式不存在'));
const noRuleSet = () => refuse('This rule set does not exist.', '规则不存在');

const changed = ({ announce, home }: Context, { deviceId }: Device) =>
  announce(home.homeId, 'device_recomm_notify', { deviceId, type: '2' });

function offeredModes({ say }: Context, device: Device, { manual = false } = {}) {
  const offered = Object.entries(modeNames).filter(([mode]) => hasAiModes(device) && (manual || mode !== 'manual'));
  return Object.fromEntries(offered.map(([mode, name]) => [mode, say(...name)]));
}

const among = (home: Home, ids: readonly string[] = []) => home.devices.filter(({ deviceId }) => ids.includes(deviceId));
const recordsOf = (home: Home, devices: Device[]) => devices.map((device) => candidate(home, device));

function boundSensors(home: Home, device: Device, mode: string, fun: string) {
  const sensors = among(home, aiStateOf(device).sensors[`${mode} ${fun}`]);
  return { ids: sensors.map(({ deviceId }) => deviceId), name: sensors.map(({ name }) => name).join(', ') };
}

function ruleSetIn(home: Home, id: unknown) {
  for (const device of home.devices) {
    const ruleSet = aiStateOf(device).ruleSets.find((each) => each.id === id);
    if (ruleSet) return { device, ruleSet };
  }
  return noRuleSet();
}

const configuration = ({ deviceId }: OfDevice, context: Context) => ({ modes: offeredModes(context, deviceOf(context.home, deviceId)) });

function detail({ deviceId }: OfDevice, context: Context) {
  const device = deviceOf(context.home, deviceId);
  return {
    mode: aiStateOf(device).mode,
    modes: offeredModes(context, device, { manual: true }),
    showMode: hasAiModes(device),
    tempChartData: curveOf(device),
    tempDeviceIds: boundSensors(context.home, device, '', 'temp').ids,
  };
}

function setMode({ deviceId, mode }: OfMode, context: Context) {
  const device = deviceOf(context.home, deviceId);
  if (!hasAiModes(device)) refuse('This device has no AI modes.', '设备不支持智能模式');
  aiStateOf(device).mode = modeOf(mode);
  changed(context, device);
}

function modeConfig({ deviceId, mode }: OfMode, { home }: Context) {
  const device = deviceOf(home, deviceId);
  const { chosen, ruleSets } = aiStateOf(device);
  const person = boundSensors(home, device, mode, 'person');
  const hum = boundSensors(home, device, mode, 'hum');
  return {
    modeId: chosen[modeOf(mode)] ?? RECOMMENDED,
    modes: ruleSets.filter((each) => each.mode === mode).map(({ id, modeName }) => ({ id, modeName })),
    personDeviceId: person.ids[0],
    personDeviceName: person.name,
    humDeviceId: hum.ids[0],
    humDeviceName: hum.name,
  };
}

function ruleSet({ deviceId, mode, id }: OfMode & { id: string }, { home, say }: Context): AiModeForm {
  const device = deviceOf(home, deviceId);
  if (id === RECOMMENDED) return recommendedRuleSet(device, modeOf(mode), say('Every day', '每天'));
  if (!id) return emptyRuleSet(device, modeOf(mode));
  const { eco: _eco, ...form } = ruleSetIn(home, id).ruleSet;
  return form;
}

function saveRuleSet({ body }: { body: AiModeForm }, context: Context) {
  const home = managedHome(context);
  const device = deviceOf(home, body.deviceId);
  const withId = <T extends { id: string }>(each: T) => ({ ...each, id: each.id || newId(context.world) });
  const rules = listOf(body.rules).map((rule) => ({ ...withId(rule), times: listOf(rule.times).map(withId) }));
  const content = { modeName: nameOf(body.modeName), rules };
  if (body.id) Object.assign(ruleSetIn(home, body.id).ruleSet, content);
  else aiStateOf(device).ruleSets.push(withId({ ...emptyRuleSet(device, modeOf(body.mode)), ...content }));
  changed(context, device);
}

function chooseRuleSet({ deviceId, mode, modeId }: OfMode & { modeId: string }, context: Context) {
  const device = deviceOf(managedHome(context), deviceId);
  const { chosen, ruleSets } = aiStateOf(device);
  if (modeId !== RECOMMENDED && !ruleSets.some((each) => each.id === modeId && each.mode === mode)) noRuleSet();
  chosen[modeOf(mode)] = modeId;
  changed(context, device);
}

/** Deleting the set in force brings the recommended one back. */
function deleteRuleSet({ id }: { id: string }, context: Context) {
  const { device, ruleSet: doomed } = ruleSetIn(managedHome(context), id);
  const state = aiStateOf(device);
  state.ruleSets = state.ruleSets.filter((each) => each !== doomed);
  if (state.chosen[doomed.mode] === id) delete state.chosen[doomed.mode];
  changed(context, device);
}

function bindSensors({ deviceId, mode, fun, configDeviceIds }: OfMode & { fun: string; configDeviceIds: string[] }, context: Context) {
  const home = managedHome(context);
  const device = deviceOf(home, deviceId);
  const { sensors } = aiStateOf(device);
  const key = `${mode} ${fun}`;
  const chosen = configDeviceIds.map((id) => deviceOf(home, id).deviceId);
  const bound = withHidden(home, chosen, sensors[key]);
  // Only an air conditioner takes several sensors, for people.
  sensors[key] = key === ' person' ? bound : bound.slice(0, 1);
  changed(context, device);
}

/** The sensors that measure `fun`, or that notice a person. */
function sensorsFor({ fun }: { fun: string }, { home }: Context) {
  const fits = (each: Device) => (fun === 'person' ? /fp2|infra|move|person|pir_/.test(each.pageType) : !!funNamed(each, fun));
  return {
    lst: recordsOf(
      home,
      home.devices.filter((each) => each.categoryId === CategoryEnum.sensor && fits(each)),
    ),
  };
}

export const aircon: Handlers<'aircon'> = {
  getAirConAiDetail: detail,
  setAirConAiMode: setMode,
  getAirConAiModeConfigDTO: modeConfig,
  getAirConAiModeForm: ruleSet,
  submitAirConAiModeForm: saveRuleSet,
  setAirConAiModeCurId: chooseRuleSet,
  delAirConAiMode: deleteRuleSet,
  setAirConAiModeBindDevice: bindSensors,
  getAirConAiModeBindDeviceSelectList: sensorsFor,

  getAirConExConfig({ deviceId }, context) {
    const { home } = context;
    const device = deviceOf(home, deviceId);
    const isIndoors = device.pageType === 'defaultaircon';
    const shown = isIndoors && hasAiModes(device);
    const sensors = (fun: string) => boundSensors(home, device, '', fun);
    return {
      canBindInner: device.pageType === 'outaircon' || device.pageType === 'jfairconm',
      innerList: recordsOf(home, among(home, device.bindings?.['5 '])),
      canBindTempSensor: isIndoors || device.pageType === 'panel_aircon',
      tempSensorList: recordsOf(home, among(home, device.bindings?.['10 '])),
      modes: isIndoors ? offeredModes(context, device) : {},
      showTempDevice: shown,
      tempDeviceIds: sensors('temp').ids,
      tempDeviceName: sensors('temp').name,
      showHumDevice: shown,
      humDeviceIds: sensors('hum').ids,
      humDeviceName: sensors('hum').name,
      showPersonDeviceId: shown,
      personDeviceIds: sensors('person').ids,
      personDeviceName: sensors('person').name,
    };
  },

  copyAirConAiMode({ modeId, body }, context) {
    const home = managedHome(context);
    const original = ruleSetIn(home, modeId).ruleSet;
    for (const target of listOf(body).map((id) => deviceOf(home, id))) {
      const modeName = target.deviceId === original.deviceId ? `${original.modeName} ${context.say('copy', '副本')}` : original.modeName;
      aiStateOf(target).ruleSets.push({ ...structuredClone(original), id: newId(context.world), deviceId: target.deviceId, modeName });
    }
  },

  getAiModeEcoParamForm: ({ modeId }, { home }) => ({
    modeId,
    ...(ruleSetIn(home, modeId).ruleSet.eco ?? { hasPersonSecs1: 5, noPersonSecs1: 15, noPersonSecs2: 60 }),
  }),

  saveAiModeEcoParamForm({ body }, context) {
    const { hasPersonSecs1, noPersonSecs1, noPersonSecs2 } = body;
    // Apps return the fields that they don't use as they came.
    const { ruleSet: owner } = ruleSetIn(managedHome(context), 'modeId' in body && text(body.modeId));
    owner.eco = { hasPersonSecs1: Number(hasPersonSecs1), noPersonSecs1: Number(noPersonSecs1), noPersonSecs2: Number(noPersonSecs2) };
  },
};

export const floorHeat: Handlers<'floorHeat'> = {
  getFloorHeatConfigDTO: configuration,
  getFloorHeatAiDetail: detail,
  setFloorHeatAiMode: setMode,
  getFloorHeatAiModeConfigDTO: modeConfig,
  getFloorHeatAiModeForm: ruleSet,
  submitFloorHeatAiModeForm: saveRuleSet,
  setFloorHeatAiModeCurId: chooseRuleSet,
  delFloorHeatAiMode: deleteRuleSet,
  setFloorHeatAiModeBindDevice: bindSensors,
  floorHeatGetAiModeBindDeviceSelectList: sensorsFor,

  getDOBindedDeviceList: ({ deviceId }, { home }) => ({
    list: recordsOf(home, among(home, aiStateOf(deviceOf(home, deviceId)).controllers)),
  }),

  getDOBindDeviceList({ deviceId }, { home }) {
    const { controllers } = aiStateOf(deviceOf(home, deviceId));
    const relays = home.devices.filter(({ pageType }) => pageType === 'defaultlight' || pageType === 'defaultplug');
    return { lst: recordsOf(home, relays).map((relay) => ({ ...relay, selected: controllers.includes(relay.uuid) })) };
  },

  saveDOBindDevices({ deviceId, body }, context) {
    const home = managedHome(context);
    const state = aiStateOf(deviceOf(home, deviceId));
    const sent = listOf(body).map((id) => deviceOf(home, id).deviceId);
    state.controllers = withHidden(home, sent, state.controllers);
  },
};

export const freshair: Handlers<'freshair'> = {
  getFreshAirConfigDTO: configuration,
  getFreshAirAiDetail: detail,
  setFreshAirAiMode: setMode,
  getFreshAirAiModeConfigDTO: modeConfig,
  getFreshAirAiModeForm: ruleSet,
  submitFreshAirAiModeForm: saveRuleSet,
  setFreshAirAiModeCurId: chooseRuleSet,
  delFreshAirAiMode: deleteRuleSet,
  setFreshAirAiModeBindDevice: bindSensors,
  freshairGetAiModeBindDeviceSelectList: sensorsFor,
};

export const recommend: Handlers<'recommend'> = {
  getNextControlList: ({ deviceId }, { home }) => ({ list: aiStateOf(deviceOf(home, deviceId)).messages }),

  delNextControlById({ ids }, { home }) {
    for (const state of home.devices.map(aiStateOf)) state.messages = state.messages.filter(({ id }) => !ids.includes(id));
  },
};
