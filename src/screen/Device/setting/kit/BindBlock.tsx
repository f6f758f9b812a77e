import { SettingCard } from '#/common/list/SettingList';
import { SwipeRow } from '#/common/list/SwipeRow';
import { useText } from '#/locales/text';
import type { PickRow } from '#/screen/Pick/selectRecords';
import { useBinding, type Binding } from './binding';
import { DeviceLine } from './DeviceLine';

type Props = Binding & { title: string; /** As loaded by a `useLoad` that `shows: 'bindings'`. */ bound: readonly PickRow[] | undefined };

/** A card: the row that chooses devices, and under it those that are bound, each with a swipe to unbind it. */
export function BindBlock({ title, bound = [], ...binding }: Props) {
  const t = useText();
  const { add, remove } = useBinding(binding);
  const lines = bound.map((device) => (
    <SwipeRow
      key={device.uuid}
      name={device.name ?? device.uuid}
      right={[{ text: t('delete'), type: 'delete', onPress: () => remove(device.uuid) }]}
    >
      <DeviceLine device={device} />
    </SwipeRow>
  ));
  return <SettingCard rows={[{ title, onPress: add }, ...lines]} />;
}
