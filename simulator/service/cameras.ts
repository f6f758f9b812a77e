// What cameras and door terminals of the camera cloud remember. Both take a moment for what the service has accepted.
import type { DoorAccessPerson, PtzPreset } from '#/service/ys';
import type { Context } from '../cloud/context';
import { fileUrl, keepPicture } from '../cloud/files';
import { text, type Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { deviceOf, managedHome, nameOf } from '../cloud/things';
import { json } from '../device/usual';
import { pictureAt } from '../outside/media';
import { stateOf } from '../state';
import { newId, type Device } from '../world';

/** A camera moves and a terminal learns a face in this time. */
export const SETTLING_MS = 3000;
const SYNCING = 0;
const SETTLED = 1;
const DELETING = 2;

const presetsOf = stateOf((_camera: Device): PtzPreset[] => [{ id: '1', presetName: 'Gate' }]);

const terminalOf = stateOf((_terminal: Device) => ({
  syncStatus: 2,
  login: { name: 'admin', hikip: '192.168.1.70' } as Record<string, string>,
  persons: [
    { personNo: '1', personName: 'Mara', imgUrl: pictureAt('person'), validStartTime: 0, personStatus: SETTLED },
    {
      personNo: '2',
      personName: 'Cleaner',
      imgUrl: pictureAt('person'),
      validStartTime: Date.UTC(2026, 0, 5, 8),
      validEndTime: Date.UTC(2027, 0, 5, 18),
      personStatus: SETTLED,
    },
  ] as DoorAccessPerson[],
}));

const managed = (context: Context, deviceId: unknown) => {
  const device = deviceOf(managedHome(context), deviceId);
  return device.online ? device : refuse('The device does not answer.', '设备无响应');
};

const presetOf = (presets: PtzPreset[], id: string) =>
  presets.find((preset) => preset.id === id) ?? refuse('This preset does not exist.', '预置点不存在');

const personOf = (persons: DoorAccessPerson[], personNo: string) =>
  persons.find((person) => person.personNo === personNo) ?? refuse('This person does not exist.', '人员不存在');

/** The terminal learns a person, and has then settled. */
function teach(context: Context, person: DoorAccessPerson) {
  person.personStatus = SYNCING;
  context.after(SETTLING_MS, () => (person.personStatus = SETTLED));
}

export const cameras: Handlers<'ys'> = {
  getYsCameraExConfig: ({ deviceId }, { home }) => ({ ptzPresetShow: true, ptzPresetList: presetsOf(deviceOf(home, deviceId)) }),
  addPtzPreset({ deviceId }, context) {
    const presets = presetsOf(managed(context, deviceId));
    const id = newId(context.world);
    context.after(SETTLING_MS, () => presets.push({ id, presetName: `Preset ${presets.length + 1}` }));
  },
  modifyPtzPresetName({ deviceId, id, name }, context) {
    presetOf(presetsOf(managed(context, deviceId)), id).presetName = nameOf(name);
  },
  clearPtzPreset({ homeDeviceId, id }, context) {
    const presets = presetsOf(managed(context, homeDeviceId));
    const preset = presetOf(presets, id);
    context.after(SETTLING_MS, () => presets.splice(presets.indexOf(preset), 1));
  },

  getYsDoorAccessExConfig({ deviceId }, { home }) {
    const { syncStatus, login, persons } = terminalOf(deviceOf(home, deviceId));
    return { syncStatus, extraInfo: json(login), persons };
  },
  /** Only an address on the home network leads anywhere. */
  syncDeviceToHost({ deviceId, name, pwd, ip }, context) {
    const terminal = terminalOf(managed(context, deviceId));
    Object.assign(terminal, { syncStatus: 1, login: { name, pwd, hikip: ip } });
    if (ip.startsWith('192.168.')) context.after(SETTLING_MS, () => (terminal.syncStatus = 2));
  },
  syncPersons({ deviceId }, context) {
    for (const person of terminalOf(managed(context, deviceId)).persons) teach(context, person);
  },
  downPersonImg({ deviceId, personNo, img }, context) {
    const person = personOf(terminalOf(managed(context, deviceId)).persons, personNo);
    if (img) person.imgUrl = img;
    teach(context, person);
  },
  delPersonInfo({ deviceId, personNo }, context) {
    const { persons } = terminalOf(managed(context, deviceId));
    const person = personOf(persons, personNo);
    person.personStatus = DELETING;
    context.after(SETTLING_MS / 2, () => persons.splice(persons.indexOf(person), 1));
  },
  uploadDoorAccessImgBig: ({ imgData }, context) => ({ imgUrl: fileUrl(context, keepPicture(context.world, text(imgData))) }),
  downPersonInfo({ deviceId, personName, imgUrl, validStartTime, validEndTime }, context) {
    const person: DoorAccessPerson = {
      personNo: newId(context.world),
      personName: nameOf(personName),
      imgUrl: text(imgUrl),
      validStartTime: Number(validStartTime),
      validEndTime: Number(validEndTime),
    };
    terminalOf(managed(context, deviceId)).persons.push(person);
    teach(context, person);
  },
};
