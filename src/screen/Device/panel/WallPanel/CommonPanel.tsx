import type { PanelKeyRecord } from '#/service/panel.types';
import { usePageDevice } from '../../page/context';
import type { BindingGroup } from './BindingCard';
import { BindingList, keyGroup } from './BindingList';
import { Face } from './Face';
import { usePanelBindings } from './usePanelBindings';

/** A panel of an unknown layout. Each key takes the one kind of binding that the service names, if any. */
export default function CommonPanel() {
  const panel = usePanelBindings(usePageDevice().uuid);
  function groupOf(key: PanelKeyRecord): BindingGroup {
    const { uuid, bindType, bindKey } = key;
    const add = () => bindType && panel.add(uuid, { bindType, bindKey }, { showCategory: true });
    return { ...keyGroup(panel, key), adds: [{ label: 'combined_add_bind', onPress: add }] };
  }
  return <BindingList face={<Face />} panel={panel} groupsOf={(keys) => keys.map(groupOf)} />;
}
