import { toast } from '#/common/overlay/toast';
import { getDeviceCacheByDeviceId } from '#/core/home/devices';
import { textNow } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import type { SceneConditionItem, SceneLocationItem, SceneResultItem, SceneTimeItem } from '#/service/ai.types';
import { FromType } from '../form/enums';
import type { FormStore, Target } from '../form/lists';
import { sameTypeActions, valueFieldsOf } from '../form/sameType';
import type { RowScene } from '../rows/SceneActionRow';
import { SceneConditionRow } from '../rows/SceneConditionRow';
import { SceneLocationRow } from '../rows/SceneLocationRow';
import { SceneTimeRow } from '../rows/SceneTimeRow';
import { SceneActionSortList } from './SceneActionSortList';

// Each list is a component of its own, so that it renders only when its items change.

type Props<Item> = { items: Item[]; store: FormStore; target?: Target };

export function ConditionRows({
  items,
  store,
  target,
  scene,
  fromType,
}: Props<SceneConditionItem> & { scene: RowScene; fromType: number }) {
  const list = store.list(fromType === FromType.Trigger ? 'triggerList' : 'statusList', target);
  return items.map((item) => <SceneConditionRow key={item.randomId} item={item} list={list} scene={scene} fromType={fromType} />);
}

export function TimeRows({ items, store, target, valType }: Props<SceneTimeItem> & { valType: number }) {
  const list = store.list('timeList', target);
  return items
    .filter((entry) => (entry.valType ?? 0) === valType)
    .map((entry) => <SceneTimeRow key={entry.randomId} entry={entry} list={list} />);
}

export function LocationRows({ items, store }: Props<SceneLocationItem>) {
  const list = store.list('locationList');
  return items.map((item) => <SceneLocationRow key={item.randomId} item={item} list={list} />);
}

async function applyToOtherDevices(store: FormStore, source: SceneResultItem) {
  const others = sameTypeActions(store.get(), source, (deviceId) => getDeviceCacheByDeviceId(deviceId)?.pageType);
  if (typeof others === 'string') return toast(textNow(others));
  const chosen = await askScreen('SelectSameTypeDeviceScreen', { dataList: others });
  chosen?.forEach((action) => store.list('resultList').update(action, valueFieldsOf(source)));
}

export function ActionRows({ items, store, target, scene }: Props<SceneResultItem> & { scene: RowScene }) {
  return (
    <SceneActionSortList
      actions={items}
      list={store.list('resultList', target)}
      scene={scene}
      applyToOtherDevices={(action) => void applyToOtherDevices(store, action)}
    />
  );
}
