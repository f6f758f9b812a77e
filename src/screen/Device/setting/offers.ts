// Which rows and which section the settings screen offers for a device.
import { kindOf } from '#/device/kinds';
import type { TextKey } from '#/locales/text';
import { CategoryEnum, NotMoviePageType } from '#/service/kinds';
import type { DeviceRecord } from '#/service/records';

type Device = Partial<DeviceRecord>;

/** This product has its section whatever its page type. */
const LOCK_MODULE = '6201654187957';

export function sectionOf({ pageType, appDeviceTypeId }: Device) {
  if (!pageType) return undefined;
  return appDeviceTypeId === LOCK_MODULE ? 'DsmLock' : kindOf(pageType).settings;
}

export type IconKind = 'light' | 'self' | 'common_switch';

/** Which icons it may be given. Undefined if its icon can't be changed. */
export function iconKindOf({ pageType }: Device): IconKind | undefined {
  const { flags } = kindOf(pageType);
  if (!flags.includes('editIcon')) return undefined;
  return flags.includes('light') ? 'light' : pageType === 'common_switch' ? 'common_switch' : 'self';
}

export function iconColorOf({ pageType }: Device) {
  const { trueColor, defaultColor } = kindOf(pageType).look;
  return trueColor ?? defaultColor;
}

/** The pages of players and cameras have no tabs, so their log and scenes are reached from the settings. */
export function offersLogAndScenes({ categoryId, pageType }: Device) {
  const { flags } = kindOf(pageType);
  if (categoryId === CategoryEnum.movie) return !NotMoviePageType.includes(pageType ?? '');
  return categoryId === CategoryEnum.music ? !flags.includes('notMusic') : categoryId === CategoryEnum.camera;
}

export const DEVICE_HIDE_STATUS_OPTIONS: readonly { value: number; label: TextKey; explain: TextKey }[] = [
  { value: 0, label: 'not_hidden', explain: 'device_visible_everywhere' },
  { value: 1, label: 'hide_in_rooms', explain: 'device_hidden_in_rooms_and_categories' },
  { value: 2, label: 'show_in_scenes_only', explain: 'device_visible_in_scenes_only' },
  { value: 3, label: 'fully_hidden', explain: 'device_hidden_except_wireless' },
];

export const normalizeDeviceHideStatus = (status: unknown) => DEVICE_HIDE_STATUS_OPTIONS.find(({ value }) => value === status)?.value ?? 0;

/** A real device or a group is reset before it is deleted from the wireless network. */
export const needsReset = ({ instanceType }: Device) => [1, 3].includes(Number(instanceType));
