import { choose } from '#/common/overlay/choose';
import { Loading } from '#/common/overlay/Loading';
import { asDialog, show } from '#/common/overlay/show';
import { toast } from '#/common/overlay/toast';
import { changeDeviceConfig } from '#/core/home/deviceConfig';
import { adminOnly, isEditRefused } from '#/core/home/rights';
import {
  buttonOf,
  isBindable,
  NO_RELAY,
  RELAY_PROPERTY,
  type WirelessPanelButton,
  type WirelessPanelRelay,
} from '#/device/wallPanel/relays';
import { textNow, type TextKey } from '#/locales/text';
import { confirmUnbind } from '../../panel/WallPanel/usePanelBindings';
import { BindRelayDialog, BoundRelayDialog } from './relayDialogs';

type Panel = {
  buttons: readonly WirelessPanelButton[];
  relays: readonly WirelessPanelRelay[];
  /** The button has confirmed its new relay. */
  onWritten: (buttonId: string, eid: string) => void;
};

const toastText = (text: TextKey) => toast(textNow(text), 'center');

/** Binding and unbinding relays, starting from a key or from a relay's card. */
export function relayActions({ buttons, relays, onWritten }: Panel) {
  async function write({ uuid }: WirelessPanelButton, eid: string) {
    const overlay = Loading.show();
    const confirmed = await changeDeviceConfig(uuid, { [RELAY_PROPERTY]: eid });
    overlay.close();
    if (confirmed) onWritten(uuid, eid);
    return confirmed;
  }

  async function bind(button: WirelessPanelButton, { eid }: WirelessPanelRelay) {
    toastText((await write(button, eid)) ? 'combined_bind_successfully' : 'combined_bind_failed');
  }

  async function unbind(button: WirelessPanelButton) {
    if (isEditRefused()) return;
    if (await confirmUnbind()) toastText((await write(button, NO_RELAY)) ? 'combined_unbind_successfully' : '解绑失败');
  }

  async function chooseRelay(button: WirelessPanelButton) {
    if (isEditRefused()) return;
    const free = relays.filter((relay) => isBindable(relay) && !buttonOf(buttons, relay));
    if (free.length === 0) return toastText('暂无可绑定的继电器');
    const relay = await show<WirelessPanelRelay>((close) => <BindRelayDialog relays={free} close={close} />, asDialog).answer;
    if (relay) await bind(button, relay);
  }

  async function pressChip(button: WirelessPanelButton) {
    const { relay } = button;
    if (!relay) return chooseRelay(button);
    if (await show<boolean>((close) => <BoundRelayDialog relay={relay} close={close} />, asDialog).answer) await unbind(button);
  }

  async function bindRelay(relay: WirelessPanelRelay) {
    const free = buttons.flatMap((button) => (button.relay ? [] : { label: button.name ?? '', value: button }));
    if (free.length === 0) return toastText('no_button_to_bind');
    const button = await choose(textNow('bind_relay'), free);
    if (button) await bind(button, relay);
  }

  async function unbindRelay(relay: WirelessPanelRelay) {
    const button = buttonOf(buttons, relay);
    if (button) await unbind(button);
    else toastText('no_matching_panel_button');
  }

  return { pressChip, bindRelay: adminOnly(bindRelay), unbindRelay: adminOnly(unbindRelay) };
}
