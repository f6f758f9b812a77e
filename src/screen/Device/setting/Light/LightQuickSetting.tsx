import { useState } from 'react';
import { Button } from '#/common/button/Button';
import { ColorWheel } from '#/common/slider/ColorWheel';
import { checkParseInt } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { useDevice } from '#/core/home/useDevice';
import { getCurFunVal } from '#/core/home/values';
import { checkHasFun } from '#/device/funs';
import { colorPreset, storedPreset } from '#/device/lightPreset';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import type { DeviceRecord } from '#/service/records';
import { getPresets } from '../../panel/Light/presets/slots';
import {
  getLightQuickOperateBtn,
  getLightQuickOperateColorBtn,
  setLightQuickOperateColorBtn,
  setLightQuickOperateTempBtn,
} from '../../panel/Light/shared/settings';
import { colorWrites, pickerOf, whitePreset, type Draft } from './presetEditing';
import { PickerPage, TempRing } from './PresetPicker';

export default function LightQuickSetting({ params: { deviceId, indexNo, val } }: { params: ParamsOf<'LightQuickSetting'> }) {
  const device = { ...useDevice(deviceId), uuid: deviceId };
  const slot = checkParseInt(indexNo);
  if (!pickerOf(device)) return null;
  // A link brings no preset, or a text in its place.
  return <Editor key={`${deviceId} ${slot}`} device={device} slot={slot} given={typeof val === 'object' ? val : undefined} />;
}

function presetIn(device: DeviceRecord, slot: number): Draft {
  if (pickerOf(device) === 'white') return getPresets(device)[slot] ?? {};
  return colorPreset(
    storedPreset('rgb', getLightQuickOperateColorBtn(device.uuid, slot), getLightQuickOperateBtn(device.uuid, slot)),
    slot,
  );
}

function Editor({ device, slot, given }: { device: DeviceRecord; slot: number; given?: Draft }) {
  const t = useText();
  const leave = useLeave();
  const [draft, setDraft] = useState(() => given ?? presetIn(device, slot));
  const isWhite = pickerOf(device) === 'white';

  function tryColor({ h, s }: { h: number; s: number }) {
    const next = { ...draft, hue: h, sat: s };
    setDraft(next);
    applyWrites(device.uuid, colorWrites(device, next));
  }

  function store() {
    const preset = isWhite ? whitePreset(device, draft, getCurFunVal(device.uuid, 'bright')) : draft;
    (preset.type === 'temp' ? setLightQuickOperateTempBtn : setLightQuickOperateColorBtn)(device.uuid, slot, preset);
    leave();
  }

  return (
    <PickerPage>
      {!isWhite && draft.type === 'rgb' ? (
        <ColorWheel
          name={t('color_control')}
          thumbSize={70}
          h={draft.hue ?? 0}
          s={draft.sat ?? 0}
          v={draft.light ?? 100}
          onSend={tryColor}
        />
      ) : null}
      {isWhite || (draft.type === 'temp' && checkHasFun(device, 'temp')) ? (
        <TempRing device={device} temp={draft.temp} onChange={(temp) => setDraft({ ...draft, temp })} />
      ) : null}
      <Button label={t('ok1')} onPress={store} />
    </PickerPage>
  );
}
