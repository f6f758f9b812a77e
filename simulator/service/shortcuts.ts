import type { SelfButton } from '#/service/panel.types';
import type { Handlers } from '../cloud/handler';
import { sceneRecord } from '../cloud/records';
import { deviceOf, inOrder, listOf } from '../cloud/things';
import { stateOf } from '../state';
import type { Device } from '../world';

export const shortcutsOf = stateOf((_device: Device) => ({ list: new Array<SelfButton>() }));

const keyOf = ({ btnKey, btnVal }: SelfButton) => `${btnKey} ${btnVal}`;

/** The shortcut buttons of remotes and players. A device has each only once. */
export const shortcuts: Handlers<'device'> = {
  getDeviceSelfBtns: ({ homeDeviceId }, { home }) => ({ canAdd: true, list: shortcutsOf(deviceOf(home, homeDeviceId)).list }),

  /** The scenes that a tap can run. */
  getDeviceSelectSelfBtns({ homeDeviceId, btnType }, context) {
    const present = shortcutsOf(deviceOf(context.home, homeDeviceId)).list.map(({ btnKey }) => btnKey);
    if (btnType !== '2') return [];
    return context.home.scenes
      .filter(({ clientClick }) => clientClick === 1)
      .map((scene) => sceneRecord(context, scene))
      .map(({ uuid, name, iconIndex, desc }) => ({ uuid, name: name ?? '', iconIndex, desc, selected: present.includes(uuid) }));
  },

  addDeviceSelfBtns({ homeDeviceId, body }, { home }) {
    const buttons = shortcutsOf(deviceOf(home, homeDeviceId));
    buttons.list = [...new Map([...buttons.list, ...listOf(body)].map((button) => [keyOf(button), button])).values()];
  },

  delSelfBtns({ homeDeviceId, body }, { home }) {
    const buttons = shortcutsOf(deviceOf(home, homeDeviceId));
    const gone = listOf(body).map(keyOf);
    buttons.list = buttons.list.filter((button) => !gone.includes(keyOf(button)));
  },

  sortDeviceSelfBtns({ homeDeviceId, body }, { home }) {
    const buttons = shortcutsOf(deviceOf(home, homeDeviceId));
    buttons.list = inOrder(buttons.list, keyOf, listOf(body).map(keyOf));
  },
};
