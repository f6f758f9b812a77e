import { SceneIcon } from '#/common/display/icons';
import { useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import type { SceneLocationItem } from '#/service/ai.types';
import type { ItemList } from '../form/lists';
import { ItemRow, useCopyAndDelete } from './ItemRow';

export function SceneLocationRow({ item, list }: { item: SceneLocationItem; list: ItemList<SceneLocationItem> }) {
  const t = useText();
  const keys = useCopyAndDelete(list, item);
  async function edit() {
    const edited = await askScreen('AmapScreen', { data: item });
    if (edited) list.update(item, edited);
  }
  return (
    <ItemRow
      wide
      name={t(item.type === 1 ? '到达' : 'leave')}
      desc={item.address}
      icon={<SceneIcon name="scene_location" />}
      actions={keys}
      onPress={() => void edit()}
    />
  );
}
