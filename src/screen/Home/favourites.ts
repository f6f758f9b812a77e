import { choose } from '#/common/ask/choose';
import { toast } from '#/common/ask/toast';
import { getDeviceList } from '#/core/home/devices';
import { getLastMainPage } from '#/core/home/mainPage';
import { getSceneList } from '#/core/home/scenes';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { RowKind, selectRecords, type PickRow } from '#/screen/Pick/selectRecords';
import { UnitType } from '#/service/main';
import { loadHomePage, refreshData } from './load';

const favourites = () => getLastMainPage()?.list ?? [];

export async function openAddFavourites(fromSorting = false) {
  const type = await choose(textNow('添加常用'), [
    { label: textNow('add_device'), value: UnitType.device },
    { label: textNow('添加场景'), value: UnitType.scene },
  ]);
  if (!type) return;
  const scenes = type === UnitType.scene;
  const choice = await selectRecords<PickRow>({
    fetchAllData: async () => (scenes ? getSceneList() : getDeviceList()),
    type: scenes ? RowKind.scene : RowKind.device,
    showAllSelect: false,
    showFilter: true,
    notshowCategory: scenes,
    selectedValue: favourites().flatMap((unit) => (unit.type === type ? unit.uuid : [])),
    save: (_, ids) => (scenes ? ServiceApi.favScene : ServiceApi.favDevice)({ ids }, { silent: true }),
  });
  if (!choice) return;
  if (fromSorting) goTo('Home');
  await loadHomePage();
}

export const addCommonList = (fromSorting: boolean) => void openAddFavourites(fromSorting);

export const openSortScreen = () =>
  goTo('DragSortableScreen', { dataType: 'home', itemDatas: favourites(), refreshData, addCommonList: () => addCommonList(true) });

export const openImport = () =>
  import('./setup/setUp').then(
    ({ importDefaultFavourites }) => importDefaultFavourites(),
    () => toast(textNow('loadFailed')),
  );
