import { SettingCard } from '#/common/list/SettingList';
import { SwipeRow } from '#/common/list/SwipeRow';
import { useText } from '#/locales/text';
import { useBinding, type Binding } from './binding';
import { DeviceLine } from './DeviceLine';

/** A card: the row that chooses devices, and under it those that are bound, each with a swipe to unbind it. */
export function BindBlock({ title, ...binding }: Binding & { title: string }) {
  const t = useText();
  const { shown, add, remove } = useBinding(binding);
  const lines = shown.map((device) => (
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
