import { checkTrueOrFalse } from '#/core/format/check';
import { channelOf, outputsByFunction } from '#/device/matrix';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { inputNumbered, useMatrixChannels } from './useMatrixChannels';
import { VideoMatrixGrid } from './VideoMatrixGrid';

/** A matrix with functions for each output. */
export default function CommonVM() {
  const t = useText();
  const { device, values, has, write } = usePanelDevice();
  const channels = [...useMatrixChannels()].sort((one, other) => one.channelNo - other.channelNo);
  const send = (funNo: FunKey, value: string | number | boolean) => write([{ funNo, value, hold: true }]);
  const allOn = checkTrueOrFalse(values.switch_all);
  return (
    <VideoMatrixGrid
      outputs={outputsByFunction(device, values)}
      channels={channels}
      inputName={({ input }) => {
        const channel = channelOf(channels, input);
        return channel ? channel.channelName || inputNumbered(t, input) : '';
      }}
      main={has('switch_all') ? { on: allOn, toggle: () => send('switch_all', !allOn) } : undefined}
      onRoute={({ channelNo }, { no }) => send(`output${Number(no)}`, channelNo)}
      onSwitch={({ no, on }) => send(`switch_output${Number(no)}`, !on)}
    />
  );
}
