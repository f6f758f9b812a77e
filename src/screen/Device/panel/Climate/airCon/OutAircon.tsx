import { useText } from '#/locales/text';
import { ButtonRow, ModeControl } from '../../kit/ModeControl';
import { Fold, Gap, PanelColumn, ReadingsLine } from '../../kit/PanelColumn';
import { PowerPill } from '../../kit/PowerPill';
import { StagePicture } from '../../kit/StagePicture';
import { StepperButton } from '../StepperButton';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { useValueWheel } from '../../kit/useValueWheel';

const returnWater = [
  { funNo: 'return_water_cold', icon: 'aircon_cold_water', text: 'combined_cold_return_water_temp', usual: { min: 5, max: 15, step: 1 } },
  { funNo: 'return_water_hot', icon: 'aircon_hot_water', text: 'combined_heat_return_water_temp', usual: { min: 20, max: 50, step: 1 } },
] as const;

/** The outdoor unit of an air conditioner that works with water. */
export default function OutAircon() {
  const t = useText();
  const { on, has, nameOf, reading, write } = usePanelDevice();
  const chooseValue = useValueWheel();
  const mode = nameOf('mode');
  const heats = [t('hot'), t('mode_hot')].some((word) => mode.includes(word));
  return (
    <PanelColumn>
      <Gap weight={70} />
      <ReadingsLine
        texts={[
          reading('out_water_temp', t('outlet_water_temperature'), '℃'),
          reading('return_water_temp', t('return_water_temperature'), '℃'),
        ]}
      />
      <Gap weight={110} />
      <StagePicture name="panel/aircon/outdoor_unit" width={464} height={350} dimmed={!on} />
      <Fold />
      <Gap weight={150} />
      <ButtonRow>
        {has('mode') ? (
          <ModeControl
            name={t('mode')}
            icon={heats ? 'aircon_mode_hot' : 'aircon_mode_cold'}
            label={mode || t('unknown')}
            disabled={!on}
            onPress={() => chooseValue('mode', t('select_mode'))}
          />
        ) : null}
        {returnWater.map(({ text, ...water }) =>
          has(water.funNo) ? (
            <StepperButton key={water.funNo} {...water} label={t(text)} unit="℃" rule="whole" cap={100} titled disabled={!on} />
          ) : null,
        )}
      </ButtonRow>
      <Gap weight={134} />
      {has('switch') ? <PowerPill on={on} onPress={() => write([{ funNo: 'switch', value: !on, hold: true }])} /> : null}
      <Gap weight={196} />
    </PanelColumn>
  );
}
