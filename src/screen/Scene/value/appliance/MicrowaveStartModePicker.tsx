import { useState } from 'react';
import type { OvenWorkMode } from '#/device/appliance/ovenTables';
import { useText } from '#/locales/text';
import { OvenModes } from '#/screen/Device/panel/Appliance/shared/OvenModes';
import { OvenPicker } from '#/screen/Device/panel/Appliance/shared/OvenPicker';
import type { FunEditorProps } from '../request';
import { StartFrame } from './StartFrame';

/** How a scene starts a steam oven. */
export default function MicrowaveStartModePicker({ save, close }: FunEditorProps) {
  const t = useText();
  const [mode, setMode] = useState<OvenWorkMode>();
  return (
    <StartFrame onCancel={close}>
      <OvenModes onChoose={setMode} />
      <OvenPicker
        mode={mode}
        onClose={() => setMode(undefined)}
        onStart={(record) => save(JSON.stringify(record), mode ? t(mode.name) : '')}
      />
    </StartFrame>
  );
}
