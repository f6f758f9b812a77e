import { lighting, switchKinds } from '#/device/wallPanel/bindings';
import { wallLayout } from '#/device/wallPanel/layout';
import type { PictureName } from '#/img/picture';
import type { PanelKeyRecord } from '#/service/panel.types';
import { usePageDevice } from '../../page/context';
import type { BindingGroup } from './BindingCard';
import { BindingList, keyGroup } from './BindingList';
import { Face } from './Face';
import { pushPage } from './openPage';
import { usePanelBindings } from './usePanelBindings';

const faces: Partial<Record<string, PictureName>> = {
  '2_1': 'panel/wall/Panel_2',
  '3_1': 'panel/wall/Panel_3',
  '4_1': 'panel/wall/Panel_4_1',
  '4_2': 'panel/wall/Panel_4_2',
  '4_3': 'panel/wall/Panel_4_3',
  '4_4': 'panel/wall/Panel_4_4',
  '5_1': 'panel/wall/Panel_5_1',
  '6_1': 'panel/wall/Panel_6_1',
  '6_2': 'panel/wall/Panel_6_2',
  '8_1': 'panel/wall/Panel_8_1',
  '8_2': 'panel/wall/Panel_8_2',
};

/** One to eight keys, each for lights and curtains. */
export default function SwitchPanel() {
  const { uuid, pageType, lastTag, online } = usePageDevice();
  const panel = usePanelBindings(uuid);
  const groupOf = (key: PanelKeyRecord): BindingGroup => ({
    ...keyGroup(panel, key),
    onOpen: lastTag ? undefined : () => pushPage({ uuid: key.uuid, name: key.deviceName, pageType: key.pageType, online }),
    adds: [
      { label: 'combined_add_bind', onPress: () => panel.addOneOf(key.uuid, switchKinds, { local: false }) },
      key.supportDistribute && { label: 'add_bind_localization', onPress: () => panel.addOneOf(key.uuid, [lighting], { local: true }) },
    ],
  });
  const face = <Face picture={faces[wallLayout(pageType)] ?? 'panel/wall/Panel_1'} />;
  return <BindingList face={face} panel={panel} groupsOf={(keys) => keys.map(groupOf)} />;
}
