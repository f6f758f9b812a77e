import { checkTrueOrFalse } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { useDeviceFunValMap } from '#/core/home/values';
import { useFun } from '#/core/home/useFun';
import { gangsOf } from '#/device/lamp/plain';
import { useText } from '#/locales/text';
import { usePageDevice } from '../../page/context';
import { ChannelGrid } from '../kit/ChannelGrid';
import { PowerPill } from '../kit/PowerPill';

/** A wall switch with several gangs, and perhaps one button for all. */
export default function MultiLightSwitch() {
  const t = useText();
  const device = usePageDevice();
  const values = useDeviceFunValMap(device.uuid);
  const master = useFun(device, 'switch');
  const channels = gangsOf(device).map(({ funNo, number }) => {
    const on = checkTrueOrFalse(values[funNo]);
    return { key: funNo, name: t('switch_number', { number }), on, onPress: () => applyWrites(device.uuid, [{ funNo, value: !on }]) };
  });
  return (
    <ChannelGrid channels={channels}>
      {master.present ? <PowerPill on={master.on} onPress={() => master.send(!master.on, { hold: true })} /> : null}
    </ChannelGrid>
  );
}
