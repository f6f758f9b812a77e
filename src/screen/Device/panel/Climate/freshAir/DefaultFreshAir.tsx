import { joinWords } from '#/core/format/words';
import { filterScreens } from '#/device/climateAir';
import { namedOptions, READ_ONLY_MARK } from '#/device/climateOptions';
import { checkHasFuns } from '#/device/funs';
import { useText } from '#/locales/text';
import { CommonSliderItem } from '../../kit/CommonSliderItem';
import { CommonSwitchItem } from '../../kit/CommonSwitchItem';
import { SwitchRow, ValueRow } from '../../kit/FunRows';
import { ChoiceButton, SheetButton } from '../../kit/ModeControl';
import { useSheetTint } from '../colors';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { useValueWheel } from '../../kit/useValueWheel';
import { CeilingUnitPage } from './CeilingUnit';
import { ReadingsSheet } from './ReadingsSheet';

const choices = [
  ['windspeed', 'freshair_wind'],
  ['mode', 'freshair_mode'],
  ['out_wind_speed', 'freshair_air_outlet_speed'],
  ['out_wind_speed2', 'freshair_air_outlet_speed'],
  ['in_wind_speed', 'freshair_air_inlet_speed'],
  ['in_wind_speed2', 'freshair_air_inlet_speed'],
] as const;

export default function DefaultFreshAir() {
  const t = useText();
  const tint = useSheetTint('green');
  const chooseValue = useValueWheel();
  const { device, values, on, has, nameOf } = usePanelDevice();
  const screens = filterScreens(values).map(({ number, percent }) => ({ label: joinWords(t('rosebox'), number), text: `${percent}%` }));

  const keys = (
    <>
      {choices.map(([funNo, icon]) => {
        const name = t(funNo === 'mode' ? 'mode' : 'wind_speed');
        const options = namedOptions(device, funNo).filter(({ label }) => !label.includes(READ_ONLY_MARK));
        return has(funNo) ? (
          <ChoiceButton
            key={funNo}
            funNo={funNo}
            icon={icon}
            name={name}
            label={nameOf(funNo, '0') || name}
            options={options}
            tint={tint}
            disabled={!on}
          />
        ) : null;
      })}
      {has('air_mesh2') ? (
        <SheetButton
          icon="freshair_filter_screen_status"
          label={t('rosebox_status')}
          disabled={!on}
          sheet={(opened) => <ReadingsSheet {...opened} tint={tint} readings={screens} />}
        />
      ) : null}
    </>
  );
  const more = (
    <>
      {has('humidity_setting') ? <CommonSliderItem funNo="humidity_setting" title={t('humidity_setting')} disabled={!on} /> : null}
      {has('run_mode') ? (
        <ValueRow
          funNo="run_mode"
          usual="1"
          title={t('run_mode')}
          disabled={!on}
          onPress={() => chooseValue('run_mode', t('combined_select_run_mode'))}
        />
      ) : null}
      {has('dehum_switch') ? <SwitchRow funNo="dehum_switch" title={t('mode_hum')} disabled={!on} /> : null}
    </>
  );
  return (
    <CeilingUnitPage buttons={keys}>
      <CommonSwitchItem showBtn={has('switch')}>
        {checkHasFuns(device, ['humidity_setting', 'run_mode', 'dehum_switch']) ? more : null}
      </CommonSwitchItem>
    </CeilingUnitPage>
  );
}
