import { useState } from 'react';
import { ColorWheel } from '#/common/slider/ColorWheel';
import { hsv2Hex, type Hsv } from '#/core/format/color';
import { useDevice } from '#/core/home/useDevice';
import { hsvOf } from '#/device/light';
import { useText } from '#/locales/text';
import type { FunEditorProps } from '../request';
import { sendLive } from '../sendLive';
import { brightRangeOf, LightFrame } from './LightFrame';

/** A colour as one text. */
export default function ColorValueEditor(props: FunEditorProps) {
  const { deviceId, funVal = '', save } = props;
  const t = useText();
  const range = brightRangeOf(useDevice(deviceId));
  // Hue and saturation are held beside the text, because a dim colour has too few digits left for them.
  const [{ text, color }, setHeld] = useState(() => ({ text: funVal, color: hsvOf(funVal) }));
  // A colour's value ends at 100, where some lights count their brightness further.
  const stretch = Math.max(1, range.max / 100);

  function change(next: Hsv, finished: boolean) {
    setHeld({ text: hsv2Hex(next), color: next });
    if (finished) sendLive(props, { rgb: hsv2Hex(next) });
  }

  return (
    <LightFrame
      bright={Math.round(color.v * stretch)}
      range={range}
      onBright={(bright, finished) => change({ ...color, v: bright / stretch }, finished)}
      onSave={() => save(text, text)}
    >
      <ColorWheel
        name={t('choose_color')}
        {...color}
        thumbSize={80}
        onPreview={(next) => change(next, false)}
        onSend={(next) => change({ ...next, v: 100 }, true)}
      />
    </LightFrame>
  );
}
