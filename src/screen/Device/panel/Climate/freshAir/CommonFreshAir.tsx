import { namedOptions } from '#/device/climateOptions';
import { useText } from '#/locales/text';
import { ChoiceButton } from '../../kit/ModeControl';
import { useSheetTint } from '../colors';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { CeilingUnitPage } from './CeilingUnit';
import { PowerAndMore } from './PowerAndMore';

const choices = [
  { funNo: 'mode', icon: 'freshair_mode', text: 'mode' },
  { funNo: 'windspeed', icon: 'freshair_wind', text: 'wind_speed' },
] as const;

/** A unit whose further functions are not known in advance. */
export default function CommonFreshAir() {
  const t = useText();
  const tint = useSheetTint('green');
  const { device, on, has, nameOf } = usePanelDevice();
  const keys = choices
    .filter(({ funNo }) => has(funNo))
    .map(({ funNo, icon, text }) => (
      <ChoiceButton
        key={funNo}
        funNo={funNo}
        icon={icon}
        name={t(text)}
        label={nameOf(funNo, '0') || t(text)}
        options={namedOptions(device, funNo)}
        tint={tint}
        disabled={!on}
      />
    ));
  return (
    <CeilingUnitPage buttons={keys}>
      <PowerAndMore tint={tint} />
    </CeilingUnitPage>
  );
}
