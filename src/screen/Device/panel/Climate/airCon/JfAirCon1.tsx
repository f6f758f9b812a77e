import { checkParseFloat, checkParseInt, within } from '#/core/format/check';
import { useFun } from '#/core/home/useFun';
import { temperatureRange } from '#/device/climate';
import { entryOf, type Entry } from '#/device/climateTables';
import { useText } from '#/locales/text';
import { StepDial } from '../../kit/StepDial';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { JfCard, useStateColor } from './JfCard';

const states: Entry[] = [
  { value: '0', icon: 'switch_power_off', text: 'shutdown' },
  { value: '1', icon: 'switch_comfort', text: 'comfort' },
  { value: '2', icon: 'switch_save_power', text: 'eco' },
];

/** The unit of one room. */
export default function JfAirCon1() {
  const t = useText();
  const { device, values } = usePanelDevice();
  const { value, preview, send } = useFun(device, 'settemp');
  const state = values.switch ?? '0';
  // Who switches it on elsewhere in the app sends "true".
  const on = ['1', '2', 'true'].includes(state);
  const color = useStateColor(on);
  const { min, max } = temperatureRange(device);
  const range = { min: min || 16, max: max || 30, step: 1 };
  const degrees = checkParseInt(value, 16);
  const stateName = entryOf(states, state)?.text;
  const set = (next: number) => send(within(next, range), { hold: true });
  return (
    <JfCard
      readings={[
        ['curtemp', t('combined_indoor_temperature'), '°C'],
        ['hum', t('combined_indoor_humidity'), '%'],
      ]}
      states={states}
      on={on}
      color={color}
    >
      <StepDial
        name={t('set_temp')}
        heading={stateName ? t(stateName) : ''}
        text={[String(within(checkParseFloat(value, 16), range)), '℃']}
        value={degrees}
        range={range}
        unit="℃"
        color={color}
        arcColor={color}
        disabled={!on}
        onPreview={(next) => preview(next, { hold: true })}
        onSend={set}
        onStep={(direction) => set(degrees + direction)}
      />
    </JfCard>
  );
}
