import { useState } from 'react';
import { toast } from '#/common/overlay/toast';
import { useDevice } from '#/core/home/useDevice';
import { startValue, withRegionOf } from '#/device/appliance/dishwasher';
import type { DishWasherProgram, OverlayFunctionValues } from '#/device/appliance/dishwasherTables';
import { useText } from '#/locales/text';
import { ExtrasSheet } from '#/screen/Device/panel/Appliance/shared/ExtrasSheet';
import { cleaningTab, ProgrammeTabs, washingTab } from '#/screen/Device/panel/Appliance/shared/ProgrammeTabs';
import type { FunEditorProps } from '../request';
import { StartFrame } from './StartFrame';

/** These words are Chinese in every language. */
const fixedWords = { units: { hour: '时', min: '分' }, okText: '确定', cancelText: '取消' };

/** How a scene starts a dishwasher. */
export default function DishWasherStartModePicker({ deviceId, save, close }: FunEditorProps) {
  const t = useText();
  const device = useDevice(deviceId);
  const [programme, setProgramme] = useState<DishWasherProgram>();
  const [extras, setExtras] = useState<OverlayFunctionValues>({});
  const [opened, setOpened] = useState(false);

  function choose(next: DishWasherProgram) {
    setProgramme(next);
    setExtras(withRegionOf(next, extras, true));
  }

  function confirm() {
    if (programme) save(startValue(programme.val, extras), t(programme.title));
    else toast(t('请选择模式'));
  }

  return (
    <StartFrame onCancel={close} onOk={confirm}>
      <ProgrammeTabs
        tabs={[washingTab, cleaningTab]}
        chosen={programme?.val ?? ''}
        extras={extras}
        onChoose={choose}
        onExtras={() => setOpened(true)}
      />
      {programme ? (
        <ExtrasSheet
          {...fixedWords}
          withoutStorage
          visible={opened}
          device={device}
          programme={programme}
          extras={extras}
          onExtra={(extra, value) => setExtras((before) => ({ ...before, [extra]: value }))}
          onOk={confirm}
          onClose={() => setOpened(false)}
        />
      ) : null}
    </StartFrame>
  );
}
