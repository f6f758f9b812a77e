import { useState } from 'react';
import { ColorWheel } from '#/common/slider/ColorWheel';
import type { Hsv } from '#/core/format/color';
import { useDevice } from '#/core/home/useDevice';
import { checkHasFun } from '#/device/funs';
import { hueCode } from '#/device/lamp/colors';
import { useText } from '#/locales/text';
import type { FunEditorProps } from '../request';
import { sendLive } from '../sendLive';
import { readHsv, writeHsv } from './hsvValue';
import { brightRangeOf, LightFrame } from './LightFrame';

/** Hue, saturation and brightness, for lights that take them as separate functions. */
export default function HsvValueEditor(props: FunEditorProps) {
  const t = useText();
  const device = useDevice(props.deviceId);
  const [held, setHeld] = useState(() => readHsv(device, props.funVal));
  const text = writeHsv(device, held);

  function setColor({ h, s }: Hsv) {
    const sat = Math.trunc(s);
    setHeld({ ...held, h, s: sat, code: undefined });
    sendLive(props, checkHasFun(device, 'hue2') ? { sat, hue2: Math.trunc(h) } : { sat, hue: hueCode(device, h) });
  }

  function setBright(bright: number, finished: boolean) {
    setHeld({ ...held, v: bright });
    if (finished) sendLive(props, { bright });
  }

  return (
    <LightFrame bright={held.v} range={brightRangeOf(device)} onBright={setBright} onSave={() => props.save(text, text)}>
      <ColorWheel name={t('choose_color')} h={held.h} s={held.s} v={held.v} wheelSize={540} thumbSize={80} onSend={setColor} />
    </LightFrame>
  );
}
