import { applyWrites } from '#/core/home/control';
import { useFun } from '#/core/home/useFun';
import { useDeviceFunValMap } from '#/core/home/values';
import { channelsOf } from '#/device/sequencer';
import { useText } from '#/locales/text';
import { usePageDevice } from '../../page/context';
import { ChannelGrid } from '../kit/ChannelGrid';
import { PowerPill } from '../kit/PowerPill';

/** A power sequencer: its outlets by their names, and the standby button. */
export default function Sequencer() {
  const t = useText();
  const device = usePageDevice();
  const standby = useFun(device, 'standby');
  const channels = channelsOf(device, useDeviceFunValMap(device.uuid)).map(({ number, name, on, toggle }) => ({
    key: String(number),
    name: name ?? t('plug_number', { number }),
    on,
    onPress: () => applyWrites(device.uuid, [toggle]),
  }));
  return (
    <ChannelGrid channels={channels}>
      {standby.present ? <PowerPill on={standby.on} onPress={() => standby.send(!standby.on, { hold: true })} /> : null}
    </ChannelGrid>
  );
}
