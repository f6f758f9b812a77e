import { toast } from '#/common/overlay/toast';
import { fsrFanLevelConfig, fsrModeConfig, fsrWaterLevelConfig, sweeperState } from '#/device/appliance/sweeper';
import { asOptions, offeredEntries } from '#/device/climateOptions';
import { entryOf } from '#/device/climateTables';
import { useText } from '#/locales/text';
import { GifConfig } from '../../page/GifConfig';
import { ChoiceButton, ButtonRow } from '../kit/ModeControl';
import { PageText } from '../kit/PageText';
import { Fold, Gap, PanelColumn } from '../kit/PanelColumn';
import { RunBar } from '../kit/RunBar';
import { StagePicture } from '../kit/StagePicture';
import { usePageBackground } from '../kit/usePageBackground';
import { usePanelDevice } from '../kit/usePanelDevice';
import { useSheetTint } from './colors';

const choices = [
  { funNo: 'mode', name: 'combined_clean_mode', table: fsrModeConfig, usual: 'kavra_fsr_arc' },
  { funNo: 'fan_level', name: 'suction', table: fsrFanLevelConfig, usual: 'kavra_fsr_fan_low' },
  { funNo: 'water_level', name: 'mopping_flow_velocity', table: fsrWaterLevelConfig, usual: 'kavra_fsr_water_low' },
] as const;

/** The floor sweeper. */
export default function KavraFsr() {
  const t = useText();
  const tint = useSheetTint();
  const { device, values, has, write } = usePanelDevice();
  const { working, returning, docked, text, startKey, chargeKey } = sweeperState(values);
  usePageBackground(GifConfig.kavra_fsr1, working, { ownAnimation: true });
  const send = (status: string) => write([{ funNo: 'status', value: status }]);
  const bar = (
    <RunBar
      buttons={[
        {
          icon: working ? 'kavra_fsr_stop' : 'kavra_running',
          label: t(working ? 'combined_stop_clean' : 'combined_begin_clean'),
          lit: true,
          disabled: returning,
          onPress: () => send(startKey),
        },
        {
          icon: 'kavra_fsr_charge',
          label: t(returning ? 'combined_cancel_charge' : '返回充电'),
          lit: returning,
          onPress: () => (docked ? toast(t('device_is_charging')) : send(chargeKey)),
        },
      ]}
    />
  );
  return (
    <PanelColumn footer={bar}>
      <Gap weight={1} />
      <PageText role="status" units={36}>
        {t(text)}
      </PageText>
      <Gap weight={1} />
      <StagePicture name="panel/robot/kavra_fsr" width={460} />
      <Fold />
      <Gap weight={1} />
      <ButtonRow>
        {choices
          .filter(({ funNo }) => has(funNo))
          .map(({ funNo, name, table, usual }) => (
            <ChoiceButton
              key={funNo}
              funNo={funNo}
              name={t(name)}
              label={t(name)}
              icon={entryOf(table, values[funNo])?.icon ?? usual}
              options={asOptions(offeredEntries(device, funNo, table), t)}
              disabled={funNo === 'mode' && returning}
              hold={false}
              tint={tint}
            />
          ))}
      </ButtonRow>
      <Gap weight={1} />
    </PanelColumn>
  );
}
