import type { BindKind } from '#/device/wallPanel/bindings';
import { CategoryEnum } from '#/service/kinds';
import { flag, text, type Handlers } from '../cloud/handler';
import { deviceRecord } from '../cloud/records';
import { deviceOf, listOf, managedHome, withHidden } from '../cloud/things';
import { funNamed } from '../device/behaviour';
import { boundOf, fixedKindOf, hasFixedKind, installedChildren, keysOf, PanelBindType, panelOf, type Binding } from '../device/wallKeys';
import { hasQuirk } from '../quirks';
import { deviceIn, now, type Device } from '../world';

const SYNC_MS = 3000;
const SYNCING = 2;
const SYNCED = 3;

const kindIn = ({ bindType, bindKey, triggerFunNo, actionFunNo }: Record<keyof BindKind, string>) => ({
  bindType: Number(bindType),
  bindKey,
  triggerFunNo,
  actionFunNo,
});

const ofKind = (bindings: Binding[], kind: BindKind) =>
  bindings.filter((binding) =>
    (['bindType', 'bindKey', 'triggerFunNo', 'actionFunNo'] as const).every((field) => binding[field] === kind[field]),
  );

function suits(device: Device, { bindType, actionFunNo = '' }: BindKind) {
  const takes = (funNo: string) => !!funNamed(device, funNo)?.canControl;
  if (bindType === PanelBindType.knob) return takes(actionFunNo) && (actionFunNo !== 'position' || takes('status'));
  if (bindType === PanelBindType.curtain) return device.categoryId === CategoryEnum.curtain && takes('status');
  const climate: (string | undefined)[] = [CategoryEnum.air_con, CategoryEnum.floor_heat, CategoryEnum.fresh_air];
  return (
    takes('switch') && (bindType === PanelBindType.climate ? climate.includes(device.categoryId) : device.categoryId === CategoryEnum.light)
  );
}

export const wallPanels: Handlers<'device'> = {
  getPanelBindedDeviceList: ({ deviceId }, { world, home }) => ({
    devices: keysOf(world, home, deviceOf(home, deviceId)).map((key) => ({
      uuid: key.deviceId,
      deviceName: key.name.split(' - ').at(-1),
      pageType: key.pageType,
      supportDistribute: true,
      ...fixedKindOf(panelOf(home, key)),
      bindDevices: boundOf(key).bindings.flatMap(({ syncedAt, ...binding }) => {
        if (!deviceIn(home, binding.uuid)) return [];
        if (syncedAt === undefined) return binding;
        return { ...binding, logicDistributedTag: 1, logicDistributedSyncStatus: now(world) >= syncedAt ? SYNCED : SYNCING };
      }),
    })),
  }),

  getPanelSelectDeviceList(fields, context) {
    const { home } = context;
    const key = deviceOf(home, fields.deviceId);
    const kind = kindIn(fields);
    const bound = ofKind(boundOf(key).bindings, kind).map(({ uuid }) => uuid);
    // Only where the app unbinds what is unticked are the bound devices offered ticked.
    const mark = hasFixedKind(panelOf(home, key)) || hasQuirk(context, 'offeredTicked') ? 'selected' : 'disabled';
    return home.devices
      .filter((device) => suits(device, kind))
      .map((device) => {
        const { uuid, desc, roomId, categoryId, iconIndex } = deviceRecord(home, device);
        return { uuid, name: device.name, desc, roomId, categoryId, iconIndex: text(iconIndex), [mark]: bound.includes(uuid) };
      });
  },

  savePanelBindDevices(fields, context) {
    const home = managedHome(context);
    const bound = boundOf(deviceOf(home, fields.deviceId));
    const kind = kindIn(fields);
    const before = ofKind(bound.bindings, kind);
    const syncedAt = flag(fields.localDistribute) ? now(context.world) + SYNC_MS : undefined;
    const after = fields.ids.map(
      (id) => before.find(({ uuid }) => uuid === id) ?? { ...kind, uuid: deviceOf(home, id).deviceId, syncedAt },
    );
    bound.bindings = [
      ...bound.bindings.filter((binding) => !before.includes(binding)),
      ...withHidden(home, after, before, ({ uuid }) => uuid),
    ];
  },

  unBindPanelDevice(fields, context) {
    const bound = boundOf(deviceOf(managedHome(context), fields.deviceId));
    const gone = ofKind(bound.bindings, kindIn(fields)).find(({ uuid }) => uuid === fields.id);
    bound.bindings = bound.bindings.filter((binding) => binding !== gone);
  },

  /** It lists the devices that follow the knob's switch. */
  getRotateBindDeviceList({ deviceId }, { home, say }) {
    const knob = deviceOf(home, deviceId);
    const following = Object.values(knob.bindings ?? {}).flat();
    const ways = { rotate: say('Turn', '旋转'), pressrotate: say('Press and turn', '按下旋转') };
    const mapRotateSel = { [say('Brightness', '亮度')]: 'bright', [say('Colour temperature', '色温')]: 'temp' };
    const lineOf = (uuid: string, [rotateFunNo, rotateFunName]: [string, string]) => {
      const actionFunNos = boundOf(knob).turns.get(`${uuid} ${rotateFunNo}`) ?? '';
      const actionFunName = Object.keys(mapRotateSel).find((name) => mapRotateSel[name] === actionFunNos) ?? '';
      return { rotateFunNo, rotateFunName, actionFunName, actionFunNos };
    };
    const list = home.devices
      .filter((device) => following.includes(device.deviceId))
      .map(({ deviceId: uuid, name }) => ({ uuid, name, funList: Object.entries(ways).map((way) => lineOf(uuid, way)) }));
    return { deviceId, list, mapRotateSel };
  },

  saveRotateBindDevices({ body }, context) {
    const home = managedHome(context);
    const bound = boundOf(deviceOf(home, Reflect.get(Object(body), 'deviceId')));
    const lines = listOf(body.list ?? []).flatMap(({ uuid, funList = [] }) =>
      listOf(funList).map(({ rotateFunNo, actionFunNos }): [string, string] => [`${uuid} ${rotateFunNo}`, text(actionFunNos)]),
    );
    bound.turns = new Map(withHidden(home, lines, [...bound.turns], ([line]) => line.split(' ')[0] ?? ''));
  },
};

export const wirelessChildren: Handlers<'wireless'> = {
  wirelessGetChildDevices: ({ deviceId }, { world, home }) => ({
    showAddCombine: !deviceOf(home, deviceId).pageType.startsWith('panel_'),
    deviceList: installedChildren(world, home, deviceOf(home, deviceId)).map((child) => ({
      ...deviceRecord(home, child),
      properties: child.properties,
    })),
  }),
};
