import type { ReactNode } from 'react';
import { useFun } from '#/core/home/useFun';
import { stepTemperature, temperatureRange } from '#/device/climate';
import { dialTemperature, temperatureParts } from '#/device/climateAirCon';
import { useText } from '#/locales/text';
import { Stage } from '../kit/PanelColumn';
import { StepDial } from '../kit/StepDial';
import { usePanelDevice } from '../kit/usePanelDevice';

type Props = {
  color: string;
  disabled: boolean;
  /** The most decimals that the number shows. */
  decimals?: number;
  children?: ReactNode;
};

/** The dial for the set temperature. */
export function Thermostat({ decimals, ...dial }: Props) {
  const t = useText();
  const { device, values, write } = usePanelDevice();
  const { preview, send } = useFun(device, 'settemp');
  const degrees = dialTemperature(device, values.settemp);
  const [whole, fraction] = temperatureParts(degrees, decimals);
  return (
    <Stage>
      <StepDial
        {...dial}
        name={t('set_temp')}
        value={degrees}
        range={temperatureRange(device)}
        unit="℃"
        text={[whole, `${fraction}℃`]}
        onPreview={(next) => preview(next, { hold: true })}
        onSend={(next) => send(next, { hold: true })}
        onStep={(direction) => write(stepTemperature(device, values, direction))}
      />
    </Stage>
  );
}
