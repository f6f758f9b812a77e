import { choose } from '#/common/ask/choose';
import { getDeviceList } from '#/core/home/devices';
import { getLastMainPage } from '#/core/home/mainPage';
import { wholeDeviceList } from '#/core/home/refresh';
import { withLoading } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { UnitType } from '#/service/main';
import { selectUnits } from './selectUnits';

/** Lets the user choose among all devices or all scenes for the Home tab. Says whether they did. */
export async function addFavourites() {
  const type = await choose(textNow('添加常用'), [
    { label: textNow('add_device'), value: UnitType.device },
    { label: textNow('添加场景'), value: UnitType.scene },
  ]);
  if (!type) return false;
  // A new home has none to choose from.
  if (type === UnitType.device && getDeviceList().length === 0 && (await withLoading(true, wholeDeviceList)).length === 0) {
    goTo('WirelessDeviceListScreen');
    return false;
  }
  const scenes = type === UnitType.scene;
  const ticked = getLastMainPage()?.list?.flatMap((unit) => (unit.type === type ? unit.uuid : [])) ?? [];
  const choice = await selectUnits(type, ticked, async (ids, opened) => {
    const [added, removed] = [ids.filter((id) => !opened.includes(id)), opened.filter((id) => !ids.includes(id))];
    if (added.length > 0) await ServiceApi[scenes ? 'favScene' : 'favDevice']({ ids: added }, { silent: true });
    if (removed.length > 0) await ServiceApi[scenes ? 'unFavScene' : 'unFavDevice']({ ids: removed }, { silent: true });
  });
  return !!choice;
}
