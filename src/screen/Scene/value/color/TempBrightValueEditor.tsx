import { useState } from 'react';
import { TempRingSlider } from '#/common/slider/TempRingSlider';
import { checkParseInt } from '#/core/format/check';
import { useDevice } from '#/core/home/useDevice';
import { getDeviceFunMaxVal, getDeviceFunMinVal } from '#/device/funs';
import { useText } from '#/locales/text';
import { fieldsOf, type FunEditorProps } from '../request';
import { sendLive } from '../sendLive';
import { brightRangeOf, LightFrame } from './LightFrame';

const WARMEST = 2700;
const COLDEST = 6500;

/** Colour temperature `t` and brightness `l`. */
export default function TempBrightValueEditor(props: FunEditorProps) {
  const t = useText();
  const device = useDevice(props.deviceId);
  const [held, setHeld] = useState<{ t: unknown; l: unknown }>(() => ({ t: WARMEST, l: 100, ...fieldsOf(props.funVal) }));
  const text = JSON.stringify(held);

  function setTemp(kelvin: number, finished: boolean) {
    setHeld({ ...held, t: Math.trunc(kelvin) });
    if (finished) sendLive(props, { temp: Math.trunc(kelvin) });
  }

  function setBright(bright: number, finished: boolean) {
    setHeld({ ...held, l: bright });
    if (finished) sendLive(props, { bright });
  }

  return (
    <LightFrame
      bright={checkParseInt(held.l, 100)}
      range={brightRangeOf(device)}
      onBright={setBright}
      onSave={() => props.save(text, text)}
    >
      <TempRingSlider
        name={t('color_temp')}
        r={250}
        value={checkParseInt(held.t, WARMEST)}
        valueMin={getDeviceFunMinVal(device, 'temp') || WARMEST}
        valueMax={getDeviceFunMaxVal(device, 'temp') || COLDEST}
        onPreview={(kelvin) => setTemp(kelvin, false)}
        onSend={(kelvin) => setTemp(kelvin, true)}
      />
    </LightFrame>
  );
}
