import { toggled } from '#/common/input/toggled';
import { checkValMapEmpty } from '#/core/format/check';
import { required } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { selectRecords } from '#/screen/Pick/selectRecords';
import type { SecurityForm, SecurityMode } from '#/service/security';
import type { VirtualNamed } from '#/service/shapes';
import type { VirtualSensorForm } from '#/service/virtualSensor';
import type { DoorAccessForm } from '#/service/ys';
import { askDelay, delayText } from './delays';
import { DeviceSection } from './DeviceSection';
import { pickDevices, without } from './pickDevices';
import { toastingFailure, type VirtualKind } from './VirtualForm';

const USUAL_DELAY = 60;

/** Groups devices by the modes in which they guard. All modes have the same two delays. */
export const security: VirtualKind<SecurityForm> = {
  title: 'add_security_device',
  typeId: 'security_system',
  load: (deviceId) => toastingFailure(required(ServiceApi.getSecurityForm({ deviceId }))),
  save: (body, options) => ServiceApi.saveSecurity({ body }, options),
  groups({ deviceId = '', modeList = [] }, change) {
    const setMode = (mode: SecurityMode, part: Partial<SecurityMode>) =>
      change({ modeList: modeList.map((each) => (each.mode === mode.mode ? { ...each, ...part } : each)) });
    const delay = (title: 'security_start_time' | 'alarm_escalation_time', field: 'confirmDefendTime' | 'waitAlarmTime') => {
      const seconds = modeList[0]?.[field] ?? USUAL_DELAY;
      async function pick() {
        const picked = await askDelay(seconds, 'seconds');
        if (picked !== undefined) change({ modeList: modeList.map((each) => ({ ...each, [field]: picked })) });
      }
      return { title: textNow(title), value: delayText(seconds, 'seconds'), onPress: () => void pick() };
    };
    async function add(mode: SecurityMode) {
      const ask = () => ServiceApi.getSecuritySelectDeviceList({ mode: mode.mode, deviceId });
      const deviceList = await pickDevices(ask, mode.deviceList);
      if (deviceList) setMode(mode, { deviceList });
    }
    return [
      ...modeList.map((mode) => (
        <DeviceSection
          key={mode.mode}
          title={mode.modeName ?? ''}
          devices={mode.deviceList}
          onAdd={() => void add(mode)}
          onRemove={(uuid) => setMode(mode, { deviceList: without(mode.deviceList, uuid) })}
        />
      )),
      { rows: [delay('security_start_time', 'confirmDefendTime'), delay('alarm_escalation_time', 'waitAlarmTime')] },
    ];
  },
};

const sensorParts = [
  ['1', 'entrance_device'],
  ['2', 'internal_device'],
] as const;

const sensorTimes = [
  ['entrance_time', 'entryTime', 120, 'seconds'],
  ['internal_time', 'existTime', 7200, 'minutes'],
] as const;

/** Knows from devices at the entrance and inside whether somebody is there. */
export const virtualSensor: VirtualKind<VirtualSensorForm> = {
  title: 'virtual_sensor',
  typeId: 'virtual_sensor',
  load: (deviceId) => toastingFailure(required(ServiceApi.getVirtualSensorForm({ deviceId }))),
  save: (body, options) => ServiceApi.saveVirtualSensor({ body }, options),
  groups({ deviceId = '', mapChild = {}, ...times }, change) {
    async function add(part: string) {
      const devices = await pickDevices(() => ServiceApi.getVirtualSensorSelectDeviceList({ installType: part, deviceId }), mapChild[part]);
      if (devices) change({ mapChild: { ...mapChild, [part]: devices } });
    }
    return [
      ...sensorParts.map(([part, title]) => (
        <DeviceSection
          key={part}
          title={textNow(title)}
          devices={mapChild[part]}
          onAdd={() => void add(part)}
          onRemove={(uuid) => change({ mapChild: { ...mapChild, [part]: without(mapChild[part], uuid) } })}
        />
      )),
      {
        rows: sensorTimes.map(([title, field, usual, scale]) => {
          const seconds = times[field] ?? usual;
          // Nothing is saved yet, so the wheels may write as they turn.
          const pick = () => void askDelay(seconds, scale, (picked) => change({ [field]: picked }));
          return { title: textNow(title), value: delayText(seconds, scale), onPress: pick };
        }),
      },
    ];
  },
};

type Part = 'cameras' | 'locks' | 'bells';

/** The chosen devices. There is one camera and one lock at most: another one replaces it, also when two phones choose at once. */
type Chosen = { cameras: string; locks: string; bells: string[] };
type IntercomForm = VirtualNamed & Pick<DoorAccessForm, Part> & { chosen: Chosen };

const intercomParts = [
  ['cameras', 'entrance_monitoring'],
  ['locks', 'door_lock'],
  ['bells', 'doorbell'],
] as const;

const markedIn = (list: DoorAccessForm[Part] = []) => list.flatMap(({ uuid, selected, checked }) => (selected || checked ? uuid : []));

const chosenIn = ({ chosen, ...lists }: IntercomForm, part: Part) =>
  (lists[part] ?? []).flatMap((each) => ([chosen[part]].flat().includes(each.uuid) ? { ...each, selected: true, checked: true } : []));

/** A camera, a lock and doorbells as one intercom. */
export const intercom: VirtualKind<IntercomForm> = {
  title: 'add_device',
  typeId: 'intercom_group',
  async load(deviceId) {
    const answer = await toastingFailure(required(ServiceApi.getDoorAccessSelectListDTO({ deviceId })));
    if (deviceId && checkValMapEmpty(answer)) return undefined;
    const { strcutId: structId, ...form } = answer;
    const [cameras = '', locks = ''] = [form.cameras, form.locks].map((list) => markedIn(list)[0]);
    return { ...form, structId, chosen: { cameras, locks, bells: markedIn(form.bells) } };
  },
  missing: (form) => chosenIn(form, 'cameras').length === 0 && 'combined_please_select_at_least_one_camera',
  save: (form, options) =>
    ServiceApi.bindDoorAccessDevices(
      {
        deviceId: form.deviceId ?? '',
        deviceName: form.deviceName ?? '',
        structId: form.structId ?? '',
        cameras: chosenIn(form, 'cameras'),
        locks: chosenIn(form, 'locks'),
        bells: chosenIn(form, 'bells'),
      },
      options,
    ),
  groups(form, change) {
    const choose = (part: Part, ids: string[]) => change({ chosen: { ...form.chosen, [part]: part === 'bells' ? ids : (ids[0] ?? '') } });
    return intercomParts
      .filter(([part]) => part !== 'bells' || form.bells?.length)
      .map(([part, title]) => {
        const devices = chosenIn(form, part);
        const ids = devices.map(({ uuid }) => uuid);
        async function add() {
          const choice = await selectRecords({
            hideSearch: true,
            singleSelect: part !== 'bells',
            selectedValue: ids,
            fetchAllData: async () => (form[part] ?? []).map((each) => ({ ...each, selected: false })),
          });
          if (choice) choose(part, choice.ids);
        }
        return (
          <DeviceSection
            key={part}
            title={textNow(title)}
            addLabel="add"
            devices={devices}
            onAdd={() => void add()}
            onRemove={(uuid) => choose(part, toggled(ids, uuid))}
          />
        );
      });
  },
};
