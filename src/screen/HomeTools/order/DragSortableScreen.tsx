import { useMainPage } from '#/core/home/mainPage';
import { isEditRefused } from '#/core/home/rights';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import type { ListedRecord } from '#/screen/Device/tile/DeviceUnit';
import { addFavourites } from '#/screen/Home/shared/addFavourites';
import { UnitType, type MainPageUnit } from '#/service/main';
import { useCurrentUnits } from '../units';
import { batchActions, sendOrder } from './batchActions';
import { isSceneList } from './batchRules';
import { ADD_TILE, isUnit, unitOrAddCards, type UnitOrAdd } from './homeCards';
import { UnitEditor } from './UnitEditor';
import { useSaveOrder } from './useSaveOrder';
import { useDone } from '../useDone';
import { useEditedList } from './useEditedList';

type Props = { params: ParamsOf<'DragSortableScreen'> };

const unitOf = (record: ListedRecord): MainPageUnit =>
  record.type === UnitType.scene
    ? { type: record.type, uuid: record.uuid, unit: record }
    : { type: UnitType.device, uuid: record.uuid, unit: record };

/** Orders one list of units, and acts on the ticked ones. */
export default function DragSortableScreen({ params }: Props) {
  const { dataType, itemDatas } = params;
  const t = useText();
  const close = useDone();
  const isHome = dataType === 'home';
  const favourites = useMainPage()?.list;
  const units = useCurrentUnits(isHome ? (favourites ?? []) : (itemDatas ?? []).map(unitOf));
  const saveOrder = useSaveOrder(isHome ? 'favourites' : isSceneList(dataType) ? 'scenes' : 'devices');

  const cards: UnitOrAdd[] = isHome ? [...units, ADD_TILE] : units;
  const edited = useEditedList(cards, unitOrAddCards, (next) => saveOrder(() => sendOrder(params, next.filter(isUnit))));
  // Everybody orders favourites of their own. Elsewhere a dragged card goes back.
  const list = isHome ? edited : { ...edited, reorder: async (next: UnitOrAdd[]) => !isEditRefused() && edited.reorder(next) };
  const ticked = list.ticked.filter(isUnit);

  function moveToTop() {
    void list.moveTickedToTop();
    list.untick(ticked);
  }

  return (
    <UnitEditor
      list={list}
      sortable={dataType !== 'scene_list'}
      actions={batchActions(params, { ticked, close, moveToTop, removeTicked: () => list.remove(ticked) }, t)}
      onButton={() => void addFavourites().then((added) => added && goTo('Home'))}
    />
  );
}
