import { choose } from '#/common/overlay/choose';
import { toast } from '#/common/overlay/toast';
import { getDeviceList } from '#/core/home/devices';
import { getSceneList } from '#/core/home/scenes';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import { selectUnits } from '#/screen/Home/shared/selectUnits';
import { UnitType, type UnitRef } from '#/service/main';
import { newUnits } from './newUnits';

/** Lets an administrator add to the default favourites. A picker only adds: unticking a unit there doesn't remove it. */
export async function addDefaultFavourites(listed: readonly UnitRef[], reload: () => Promise<void>) {
  const type = await choose(textNow('add'), [
    { label: textNow('device_list'), value: UnitType.device },
    { label: textNow('scene_list'), value: UnitType.scene },
    { label: textNow('category'), value: UnitType.category },
    { label: textNow('room_list'), value: UnitType.room },
  ]);
  if (!type) return;

  async function add(chosen: readonly UnitRef[], options?: { silent: true }) {
    const body = newUnits(listed, chosen);
    if (body.length === 0) return;
    await ServiceApi.addHomeFavConfig({ body }, options);
    void reload().then(() => toast(textNow('add_success'), 'center'));
  }

  const selectedValue = listed.flatMap((unit) => (unit.type === type ? unit.uuid : []));
  if (type === UnitType.room || type === UnitType.category) {
    const route = type === UnitType.room ? 'HomePageRoomSelectScreen' : 'HomePageCategorySelectScreen';
    const units = await askScreen(route, { selectedValue });
    // The request shows its own failure.
    return units && add(units).catch(() => {});
  }
  await selectUnits(type, selectedValue, (ids) => {
    const existing = new Set((type === UnitType.scene ? getSceneList() : getDeviceList()).map(({ uuid }) => uuid));
    return add(
      ids.flatMap((uuid) => (existing.has(uuid) ? { type, uuid } : [])),
      { silent: true },
    );
  });
}
