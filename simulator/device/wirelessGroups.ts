import type { PageType } from '#/device/kinds';
import { stateOf } from '../state';
import type { Device, Home } from '../world';

/** What a wireless record stands for. */
export const Instance = { real: 1, part: 2, group: 3, combined: 7 };

export const groupKinds: Record<string, { name: [english: string, chinese: string]; category: string; pageType: PageType }> = {
  701: { name: ['Lights', '灯光组'], category: 'light', pageType: 'ajustlight' },
  702: { name: ['Switches', '开关组'], category: 'switch', pageType: 'defaultlight' },
  703: { name: ['Curtains', '窗帘组'], category: 'curtain', pageType: 'defaulthorcurtain' },
};

export const isGroup = ({ instanceType }: Device) => Number(instanceType) === Instance.group;

const idsOf = stateOf((_group: Device) => new Set<string>());

/** The devices that follow every write to the group. */
export const membersIn = (home: Home, group: Device) =>
  isGroup(group) ? home.devices.filter(({ deviceId }) => idsOf(group).has(deviceId)) : [];

/** A device is told which group it joins or leaves, by the group's local id. */
export function changeGroups(home: Home, device: Device, { g_add, g_del }: { g_add?: string; g_del?: string }) {
  const membersOf = (localId: string | undefined) =>
    home.devices.flatMap((each) => (localId && String(each.cDevId) === localId ? idsOf(each) : []));
  for (const ids of membersOf(g_add)) ids.add(device.deviceId);
  for (const ids of membersOf(g_del)) ids.delete(device.deviceId);
}
