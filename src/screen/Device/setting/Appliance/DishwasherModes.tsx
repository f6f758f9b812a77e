import { toast } from '#/common/ask/toast';
import { dishwasherState, programmeOf } from '#/device/appliance/dishwasher';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { ExtrasSheet } from '../../panel/Appliance/shared/ExtrasSheet';
import { cleaningTab, ProgrammeTabs, storageTab, washingTab } from '../../panel/Appliance/shared/ProgrammeTabs';
import { useDishwasher } from '../../panel/Appliance/shared/useDishwasher';
import { useOpened } from '../../panel/kit/ModeControl';
import { PanelColumn } from '../../panel/kit/PanelColumn';
import { RunBar } from '../../panel/kit/RunBar';

const tabs = [washingTab, storageTab, cleaningTab];

/** Every programme of a dishwasher. */
export default function DishwasherModes({ params: { deviceId } }: { params: ParamsOf<'KavraDiashwasherSelectMode'> }) {
  const t = useText();
  const dishwasher = useDishwasher(deviceId);
  const { device, values, mode, extras } = dishwasher;
  const { off, idle } = dishwasherState(values);
  const [sheet, open] = useOpened();
  const leave = useLeave();
  const programme = programmeOf(mode);

  function start() {
    if (off) return;
    const refusal = dishwasher.start();
    if (refusal) toast(t(refusal), 'center');
    else leave();
  }

  return (
    <PanelColumn footer={<RunBar keys={[{ icon: 'kavra_running', label: t('start'), lit: !off, dimmed: off, onPress: start }]} />}>
      <ProgrammeTabs
        atChosen
        tabs={tabs}
        chosen={mode}
        extras={extras}
        disabled={!idle}
        onChoose={(chosen) => dishwasher.choose(chosen, true)}
        onExtras={open}
      />
      {programme ? (
        <ExtrasSheet
          {...sheet}
          device={device}
          programme={programme}
          extras={extras}
          onExtra={dishwasher.setExtra}
          units={{ hour: t('时'), min: t('分') }}
          okText={t('启动')}
          cancelText={t('取消')}
          onOk={() => {
            sheet.onClose();
            start();
          }}
        />
      ) : null}
    </PanelColumn>
  );
}
