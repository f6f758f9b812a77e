// How the pages of a room and of a category divide their devices.
import { getCategoryByCid } from '#/device/categories';
import type { textNow } from '#/locales/text';
import type { DeviceRecord, RoomRecord } from '#/service/records';

/** The devices under one heading. The key is a category's id or a room's. */
export type Section = { key: string; devices: DeviceRecord[] };

export type Sections<Each> = { shown: Each[]; hidden: Each[] };

const byVisibility = <Each>(devices: readonly DeviceRecord[], divide: (part: DeviceRecord[]) => Each[]): Sections<Each> => ({
  shown: divide(devices.filter(({ hideStatus }) => !hideStatus)),
  hidden: divide(devices.filter(({ hideStatus }) => hideStatus)),
});

/** Those that `order` names come first. The others keep their places. */
function chosenFirst<Each extends Section>(sections: Each[], order: readonly string[]) {
  const rank = ({ key }: Each) => (order.includes(key) ? order.indexOf(key) : order.length);
  return sections.sort((a, b) => rank(a) - rank(b));
}

const categoryOf = ({ categoryId }: DeviceRecord) => categoryId || 'other';
const numberOf = (key: string) => (/^\d+$/.test(key) ? Number(key) : Number.MAX_SAFE_INTEGER);

/** Hidden devices stand among the others. */
export function inCategories(devices: readonly DeviceRecord[]): Section[] {
  const keys = [...new Set(devices.map(categoryOf))].sort((a, b) => numberOf(a) - numberOf(b));
  return keys.map((key) => ({ key, devices: devices.filter((device) => categoryOf(device) === key) }));
}

export const byCategory = (devices: readonly DeviceRecord[], order: readonly string[] = []) =>
  byVisibility(devices, (part) => chosenFirst(inCategories(part), order));

/** A section of `inCategories` with what its heading and its chip show. */
export function withCategory(section: Section, t: typeof textNow) {
  const category = getCategoryByCid(section.key);
  return { ...section, category, name: t(category?.nameKey ?? 'other') };
}

export type CategorySection = ReturnType<typeof withCategory>;

export const byRoom = (devices: readonly DeviceRecord[], rooms: readonly RoomRecord[], order: readonly string[] = []) =>
  byVisibility(devices, (part) => {
    const sections = rooms.map((room) => ({
      key: room.uuid,
      name: room.name,
      room,
      devices: part.filter(({ roomId }) => roomId === room.uuid),
    }));
    return chosenFirst(
      sections.filter((section) => section.devices.length > 0),
      order,
    );
  });
