import type { CircRhythmPeriod, CircRhythmTemplate } from '#/service/circRhythm';
import { funEntries } from '#/service/funKey';
import type { Context } from '../cloud/context';
import { text, type Handlers } from '../cloud/handler';
import { mayEdit } from '../cloud/records';
import { refuse } from '../cloud/refuse';
import { managedHome, nameOf } from '../cloud/things';
import { funOf } from '../device/behaviour';
import { control } from '../device/control';
import { stateOf } from '../state';
import { newId, roomsOf, type Home } from '../world';

type Template = Required<CircRhythmTemplate>;

export const rhythmsOf = stateOf((_home: Home): Template[] => []);
const previewOf = stateOf((_template: Template): { cancel?: () => void } => ({}));

const LONGEST_PREVIEW_SECONDS = 60;

const templateOf = (home: Home, id: string) =>
  rhythmsOf(home).find((each) => each.id === id) ?? refuse('This rhythm does not exist.', '节律不存在');

const timeOf = ({ time, defaultTime }: CircRhythmPeriod) => (Number(time) >= 0 ? Number(time) : Number(defaultTime) || 0);

/** Brightness or temperature at a share of the day, from the first period to the last. */
function valueAt(periods: CircRhythmPeriod[], key: 'bright' | 'temp', share: number) {
  const times = periods.map(timeOf);
  const time = Math.min(...times) + share * (Math.max(...times) - Math.min(...times));
  const next = times.findIndex((each) => each >= time);
  const from = periods[Math.max(0, next - 1)] ?? {};
  const to = periods[next] ?? {};
  const part = (time - timeOf(from)) / (timeOf(to) - timeOf(from) || 1);
  return Number(from[key]) + part * (Number(to[key]) - Number(from[key]));
}

function play(context: Context, template: Template, second: number, seconds: number) {
  const { home } = context;
  const periods = template.details.flatMap(({ vals }) => vals ?? []);
  for (const light of home.devices.filter(({ deviceId }) => template.devices.includes(deviceId))) {
    const brightest = Number(funOf(light, 'bright')?.maxVal ?? 100);
    const bright = Math.max(1, Math.round((valueAt(periods, 'bright', second / seconds) / 254) * brightest));
    const temp = Math.round(valueAt(periods, 'temp', second / seconds));
    for (const [funNo, value] of funEntries({ bright, temp })) control(context, home, light.deviceId, funNo, String(value), () => {});
  }
  if (second < seconds) previewOf(template).cancel = context.after(1000, () => play(context, template, second + 1, seconds));
}

export const circRhythm: Handlers<'circRhythm'> = {
  getCircRhythmListDTO(_, context) {
    const may = mayEdit(context);
    return { canAdd: may, list: rhythmsOf(context.home).map(({ id, name, status }) => ({ id, name, status, canEdit: may, canDel: may })) };
  },
  getCircRhythmDTO: ({ id }, { home }) => (id ? templateOf(home, id) : { status: 1, repeatDays: ['0', '1', '2', '3', '4', '5', '6'] }),
  getSelectDeviceList: ({ id }, { home }) => ({
    lst: home.devices
      .filter((device) => device.categoryId === '10' && funOf(device, 'bright') && funOf(device, 'temp'))
      .map(({ deviceId, name, iconIndex, roomId }) => ({
        uuid: deviceId,
        name,
        iconIndex,
        roomId,
        desc: roomsOf(home).find(({ structId }) => structId === roomId)?.structName,
        selected: id !== '' && templateOf(home, id).devices.includes(deviceId),
      })),
  }),
  saveCircRhythmDTO({ body: { id, name, status = 1, devices = [], repeatDays = [], details = [] } }, context) {
    const home = managedHome(context);
    const saved = { id: text(id) || newId(context.world), name: nameOf(name), status, devices, repeatDays, details };
    if (id) Object.assign(templateOf(home, id), saved);
    else rhythmsOf(home).push(saved);
    return saved.id;
  },
  updateCircRhythmTempStatus({ id, status }, context) {
    templateOf(managedHome(context), id).status = Number(status);
  },
  delCircRhythmTemp({ id }, context) {
    const template = templateOf(managedHome(context), id);
    previewOf(template).cancel?.();
    rhythmsOf(context.home).splice(rhythmsOf(context.home).indexOf(template), 1);
  },
  previewCircRhythm({ id, seconds }, context) {
    const template = templateOf(context.home, id);
    previewOf(template).cancel?.();
    if (Number(seconds) > 0) play(context, template, 0, Math.min(LONGEST_PREVIEW_SECONDS, Number(seconds)));
  },
};
