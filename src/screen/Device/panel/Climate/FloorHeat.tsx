import { climateState, decimalsOf } from '#/device/climate';
import { modeConfig } from '#/device/climateModes';
import { useText } from '#/locales/text';
import { useTheme } from '#/theme/theme';
import { GifConfig } from '../../page/GifConfig';
import { CommonSwitchIconBtn } from '../kit/CommonSwitchIconBtn';
import { CommonSwitchItem } from '../kit/CommonSwitchItem';
import { Fold, Gap, PanelColumn, ReadingsLine } from '../kit/PanelColumn';
import { usePageBackground } from '../kit/usePageBackground';
import { AiModeBar, AiModeIcon } from './ai/AiModeBar';
import { useAiMode } from './ai/useAiMode';
import { colors } from './colors';
import { Thermostat } from './Thermostat';
import { usePanelDevice } from '../kit/usePanelDevice';

export default function FloorHeat() {
  const { theme } = useTheme(colors);
  const t = useText();
  const { device, values, on, has, reading } = usePanelDevice();
  const ai = useAiMode('floorheat');
  const { locked, active } = climateState(device, values);
  // Also before the first value: everything on this page is white.
  usePageBackground(GifConfig.hot, on);

  const lock = (
    <CommonSwitchIconBtn
      funNo="lockingstate"
      text={t(locked ? 'child_lock_open' : 'child_lock_close')}
      nameless
      trueIconName="heater_lock_off"
      falseIconName="heater_lock_on"
      iconSize={52}
      iconColor={theme.white}
      backgroundColor={locked ? theme.litDisc : 'transparent'}
    />
  );
  return (
    <PanelColumn footer={ai.showMode ? <AiModeBar ai={ai} /> : null}>
      <AiModeIcon ai={ai} />
      <Gap weight={90} />
      <ReadingsLine
        texts={[reading('curtemp', t('indoor'), '℃'), reading('hum', t('humidity'), '%'), reading('curhum', t('humidity'), '%')]}
      />
      <Gap weight={50} />
      {has('settemp') ? (
        <Thermostat color={modeConfig.hot.buttonFillColor} disabled={!active} decimals={decimalsOf(device, 'settemp')} />
      ) : null}
      <Fold />
      <Gap weight={360} />
      <CommonSwitchItem showBtn={has('switch')} disabled={locked} leftComponent={has('lockingstate') ? lock : null} />
      <Gap weight={ai.showMode ? 76 : 196} />
    </PanelColumn>
  );
}
