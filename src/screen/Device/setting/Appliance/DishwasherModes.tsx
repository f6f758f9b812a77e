import { toast } from '#/common/overlay/toast';
import { dishwasherState } from '#/device/appliance/dishwasher';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { useRouteHost } from '../../music/useRouteHost';
import { cleaningTab, ProgrammeTabs, storageTab, washingTab } from '../../panel/Appliance/shared/ProgrammeTabs';
import { DishwasherExtras } from '../../panel/Appliance/shared/DishwasherExtras';
import { useDishwasher } from '../../panel/Appliance/shared/useDishwasher';
import { useOpened } from '../../panel/kit/ModeControl';
import { PanelColumn } from '../../panel/kit/PanelColumn';
import { RunBar } from '../../panel/kit/RunBar';

const tabs = [washingTab, storageTab, cleaningTab];

/** Every programme of a dishwasher. */
export default function DishwasherModes({ params: { deviceId } }: { params: ParamsOf<'KavraDiashwasherSelectMode'> }) {
  const t = useText();
  const dishwasher = useDishwasher(useRouteHost(deviceId).uuid);
  const { values, mode, extras } = dishwasher;
  const { off, idle } = dishwasherState(values);
  const [sheet, open] = useOpened();
  const leave = useLeave();

  function start() {
    if (off) return;
    const refusal = dishwasher.start();
    if (refusal) toast(t(refusal), 'center');
    else leave();
  }

  return (
    <PanelColumn footer={<RunBar buttons={[{ icon: 'kavra_running', label: t('start'), lit: !off, dimmed: off, onPress: start }]} />}>
      <ProgrammeTabs
        atChosen
        tabs={tabs}
        chosen={mode}
        extras={extras}
        disabled={!idle}
        onChoose={(chosen) => dishwasher.choose(chosen, true)}
        onExtras={open}
      />
      <DishwasherExtras {...sheet} dishwasher={dishwasher} onStart={start} />
    </PanelColumn>
  );
}
