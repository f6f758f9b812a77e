import { choose } from '#/common/ask/choose';
import { toast } from '#/common/ask/toast';
import { getLastMainPage } from '#/core/home/mainPage';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { UnitType } from '#/service/main';
import { loadHomePage, refreshData } from './load';
import { selectUnits } from './shared/selectUnits';

const favourites = () => getLastMainPage()?.list ?? [];

export async function openAddFavourites(fromSorting = false) {
  const type = await choose(textNow('添加常用'), [
    { label: textNow('add_device'), value: UnitType.device },
    { label: textNow('添加场景'), value: UnitType.scene },
  ]);
  if (!type) return;
  const scenes = type === UnitType.scene;
  const ticked = favourites().flatMap((unit) => (unit.type === type ? unit.uuid : []));
  const choice = await selectUnits(type, ticked, async (ids, opened) => {
    const [added, removed] = [ids.filter((id) => !opened.includes(id)), opened.filter((id) => !ids.includes(id))];
    if (added.length > 0) await ServiceApi[scenes ? 'favScene' : 'favDevice']({ ids: added }, { silent: true });
    if (removed.length > 0) await ServiceApi[scenes ? 'unFavScene' : 'unFavDevice']({ ids: removed }, { silent: true });
  });
  if (!choice) return;
  if (fromSorting) goTo('Home');
  await loadHomePage();
}

export const addCommonList = (fromSorting: boolean) => void openAddFavourites(fromSorting);

export const openSortScreen = () => goTo('DragSortableScreen', { dataType: 'home', refreshData, addCommonList: () => addCommonList(true) });

export const openImport = () =>
  import('./setup/setUp').then(
    ({ importDefaultFavourites }) => importDefaultFavourites(),
    () => toast(textNow('loadFailed')),
  );
