import { SceneIcon } from '#/common/display/icons';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { SceneLocationItem } from '#/service/ai.types';
import type { ItemList } from '../form/lists';
import { ItemRow, useCopyAndDelete } from './ItemRow';

export function SceneLocationRow({ item, list }: { item: SceneLocationItem; list: ItemList<SceneLocationItem> }) {
  const t = useText();
  const keys = useCopyAndDelete(list, item);
  return (
    <ItemRow
      wide
      name={t(item.type === 1 ? '到达' : 'leave')}
      desc={item.address}
      icon={<SceneIcon name="scene_location" />}
      keys={keys}
      onPress={() => goTo('AmapScreen', { data: item, saveLocation: (edited) => list.update(item, edited) })}
    />
  );
}
