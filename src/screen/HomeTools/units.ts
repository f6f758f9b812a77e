import { useBusValue } from '#/core/events/useBusValue';
import { deviceListCache } from '#/core/home/devices';
import { currentOf } from '#/core/home/scenes';
import { UnitType, type MainPageUnit, type UnitRef } from '#/service/main';

/** A device and a scene may have the same id. */
export const unitKey = ({ type, uuid }: { type: number; uuid: string }) => `${type}_${uuid}`;

export const refOf = ({ type, uuid }: UnitRef): UnitRef => ({ type, uuid });

/** The fields that lists and their actions read, as the store has them. Null for a deleted unit. */
function storedFields(item: MainPageUnit) {
  if (item.type === UnitType.device) {
    const { name, desc, online, pageType, forbidVoice } = deviceListCache.get(item.uuid) ?? {};
    return deviceListCache.isRemoved(item.uuid) ? null : { name, desc, online, pageType, forbidVoice };
  }
  if (item.type !== UnitType.scene) return {};
  const scene = currentOf(item.unit);
  if (!scene) return null;
  const { name, desc, canEdit, canControl, forbidVoice } = scene;
  return { name, desc, canEdit, canControl, forbidVoice };
}

/** The units of an earlier response as they are now: deleted ones are gone, and names and rights follow the stores. */
export function useCurrentUnits(units: readonly MainPageUnit[]): MainPageUnit[] {
  // One text, because a bus value must not be a new object each time.
  const text = useBusValue(['devices_refresh', 'scene_refresh'], () => JSON.stringify(units.map(storedFields)));
  const stored: (object | null)[] = JSON.parse(text);
  return units.flatMap((item, index) => (stored[index] ? withFields(item, stored[index]) : []));
}

const withFields = <Unit extends MainPageUnit>(item: Unit, fields: object): Unit => ({ ...item, unit: { ...item.unit, ...fields } });
