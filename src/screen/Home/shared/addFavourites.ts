import { choose } from '#/common/overlay/choose';
import { toast } from '#/common/overlay/toast';
import { getDeviceList } from '#/core/home/devices';
import { getLastMainPage } from '#/core/home/mainPage';
import { reloadLists, wholeDeviceList } from '#/core/home/refresh';
import { isEditRefused } from '#/core/home/rights';
import { isAccepted } from '#/core/request/accepted';
import { withLoading } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { UnitType } from '#/service/main';
import { selectUnits } from './selectUnits';

/**
 * Whether the home has devices to choose from. Otherwise the user has been told why, or led to the first one: a new home has none, but
 * their list may also not have come.
 */
async function hasDevices() {
  if (getDeviceList().length > 0 || (await withLoading(true, wholeDeviceList)).length > 0) return true;
  const asked = ServiceApi.getAllDeviceList({ page: 1 }, { loading: true });
  if (!(await isAccepted(asked))) return false;
  if (!(await asked).obj?.length) {
    if (!isEditRefused()) goTo('WirelessDeviceListScreen');
    return false;
  }
  await withLoading(true, reloadLists);
  if (getDeviceList().length > 0) return true;
  toast(textNow('loadFailed'));
  return false;
}

/** Lets the user choose among all devices or all scenes for the Home tab. Says whether they did. */
export async function addFavourites() {
  const type = await choose(textNow('添加常用'), [
    { label: textNow('add_device'), value: UnitType.device },
    { label: textNow('添加场景'), value: UnitType.scene },
  ]);
  if (!type) return false;
  if (type === UnitType.device && !(await hasDevices())) return false;
  const scenes = type === UnitType.scene;
  const ticked = getLastMainPage()?.list?.flatMap((unit) => (unit.type === type ? unit.uuid : [])) ?? [];
  const choice = await selectUnits(type, ticked, async (ids, opened) => {
    const added = ids.filter((id) => !opened.includes(id));
    const removed = opened.filter((id) => !ids.includes(id));
    if (added.length > 0) await ServiceApi[scenes ? 'favScene' : 'favDevice']({ ids: added }, { silent: true });
    if (removed.length > 0) await ServiceApi[scenes ? 'unFavScene' : 'unFavDevice']({ ids: removed }, { silent: true });
  });
  return !!choice;
}
