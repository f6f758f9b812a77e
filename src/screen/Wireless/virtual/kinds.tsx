import { toggled } from '#/common/input/toggled';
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
import { told, type VirtualKind } from './VirtualForm';

const USUAL_DELAY = 60;

/** Groups devices by the modes in which they guard. All modes have the same two delays. */
export const security: VirtualKind<SecurityForm> = {
  title: 'add_security_device',
  load: (deviceId) => told(required(ServiceApi.getSecurityForm({ deviceId }))),
  save: (body) => ServiceApi.saveSecurity({ body }),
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
  load: (deviceId) => told(required(ServiceApi.getVirtualSensorForm({ deviceId }))),
  save: (body) => ServiceApi.saveVirtualSensor({ body }),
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
type IntercomForm = VirtualNamed & Pick<DoorAccessForm, Part>;

const intercomParts = [
  ['cameras', 'entrance_monitoring'],
  ['locks', 'door_lock'],
  ['bells', 'doorbell'],
] as const;

const chosenIn = (list: DoorAccessForm[Part] = []) => list.filter(({ selected, checked }) => selected || checked);

/** A camera, a lock and doorbells as one intercom. */
export const intercom: VirtualKind<IntercomForm> = {
  title: 'add_device',
  async load(deviceId) {
    const { strcutId: structId, ...form } = await told(required(ServiceApi.getDoorAccessSelectListDTO({ deviceId })));
    return { ...form, structId };
  },
  missing: ({ cameras }) => chosenIn(cameras).length === 0 && 'combined_please_select_at_least_one_camera',
  save: ({ deviceId = '', deviceName = '', structId = '', cameras, locks, bells }) =>
    ServiceApi.bindDoorAccessDevices({
      deviceId,
      deviceName,
      structId,
      cameras: chosenIn(cameras),
      locks: chosenIn(locks),
      bells: chosenIn(bells),
    }),
  groups(form, change) {
    const mark = (part: Part, ids: readonly string[]) =>
      change({ [part]: form[part]?.map((each) => ({ ...each, selected: ids.includes(each.uuid), checked: ids.includes(each.uuid) })) });
    async function add(part: Part) {
      const ids = chosenIn(form[part]).map(({ uuid }) => uuid);
      const choice = await selectRecords({
        hideSearch: true,
        singleSelect: part !== 'bells',
        selectedValue: ids,
        // Copies: going back must change nothing here.
        fetchAllData: async () => (form[part] ?? []).map((each) => ({ ...each, selected: false })),
      });
      if (choice) mark(part, choice.ids);
    }
    return intercomParts
      .filter(([part]) => part !== 'bells' || form.bells?.length)
      .map(([part, title]) => {
        const chosen = chosenIn(form[part]);
        return (
          <DeviceSection
            key={part}
            title={textNow(title)}
            devices={chosen}
            onAdd={() => void add(part)}
            onRemove={(uuid) =>
              mark(
                part,
                toggled(
                  chosen.map((each) => each.uuid),
                  uuid,
                ),
              )
            }
          />
        );
      });
  },
};
