import { wholeDeviceList, wholeSceneList } from '#/core/home/refresh';
import { RowKind, selectRecords, type PickRow } from '#/screen/Pick/selectRecords';
import { UnitType } from '#/service/main';

/** Lets the user tick favourites among all devices or all scenes. When `save` rejects, the screen says why and stays. */
export function selectUnits(
  type: typeof UnitType.device | typeof UnitType.scene,
  ticked: readonly string[],
  save: (ids: string[], opened: string[]) => unknown,
) {
  const scenes = type === UnitType.scene;
  return selectRecords<PickRow>({
    fetchAllData: async () => (scenes ? wholeSceneList() : wholeDeviceList()),
    type: scenes ? RowKind.scene : RowKind.device,
    showAllSelect: false,
    showFilter: true,
    notshowCategory: scenes,
    selectedValue: ticked,
    save: (_, ids, opened) => save(ids, opened),
  });
}
