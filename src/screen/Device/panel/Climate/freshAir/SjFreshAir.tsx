import { Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import { filterLife } from '#/device/climateAir';
import { asOptions, offeredEntries } from '#/device/climateOptions';
import { entryOf, ventilationModes } from '#/device/climateTables';
import { getDeviceFunConfig, getDeviceFunValidValsArray } from '#/device/funs';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { GifConfig } from '../../../page/GifConfig';
import { FadeSelectModal } from '../../kit/FadeSelectModal';
import { ChoiceButton, ButtonRow, SheetButton } from '../../kit/ModeControl';
import { PageText } from '../../kit/PageText';
import { Dimmed, Fold, Gap, PanelColumn, ReadingsLine, Stage } from '../../kit/PanelColumn';
import { usePageBackground } from '../../kit/usePageBackground';
import { colors, useSheetTint } from '../colors';
import { PowerRow } from '../PowerRow';
import { StepperButton } from '../StepperButton';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { AirDial } from './AirDial';
import { airLevelOf } from './airLevels';
import { ReadingsSheet } from './ReadingsSheet';
import { FunNoBox } from './readouts';

const statuses = [
  ['compressor_status', 'freshair_compressor'],
  ['water_pump_status', 'freshair_water_pump'],
  ['defrost_status', 'dehumi_defrost'],
] as const;

const filters = [
  ['rough_usage_time', 'combined_rough_filter'],
  ['efficient_usage_time', 'combined_efficient_filter'],
  ['act_filter_runtime', 'combined_active_carbon_filter'],
] as const;

const temperatures = [
  ['fresh_air_temp', 'combined_inlet_air_temp'],
  ['return_air_temp', 'combined_return_air_temp'],
  ['internal_coil_temp', 'combined_inner_coil_temp'],
] as const;

const PERCENT = { min: 0, max: 100, step: 1 };

/** A unit that also sets the temperature and the humidity. */
export default function SjFreshAir() {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const { device, values, on, has, reading, write } = usePanelDevice();
  const tint = useSheetTint('teal');
  const levelTint = useSheetTint(airLevelOf(values.inpm25).tint);
  const mode = entryOf(ventilationModes, values.mode);
  usePageBackground(GifConfig.freshair_sj, on, { ownAnimation: true });

  const filterReadouts = filters
    .filter(([funNo]) => has(funNo))
    .map(([funNo, text]) => {
      const { days, percent } = filterLife(values[funNo]);
      const below = (
        <PageText units={22} style={styles.daysLine}>
          {`${t('remain')} `}
          <Text style={styles.days}>{days}</Text>
          {` ${t('Day')}`}
        </PageText>
      );
      return { funNo, label: t(text), text: `${percent}%`, below };
    });
  const airTemperatures = temperatures
    .filter(([funNo]) => has(funNo))
    .map(([funNo, text]) => ({ label: t(text), text: `${checkParseInt(values[funNo])}℃` }));
  const stepper = { rule: 'scaled', usual: PERCENT, tint, disabled: !on } as const;

  return (
    <PanelColumn>
      <Dimmed when={!on} style={styles.statuses}>
        {statuses.map(([funNo, icon]) =>
          checkTrueOrFalse(values[funNo]) ? (
            <View key={funNo} role="img" aria-label={getDeviceFunConfig(device, funNo)?.funNoName ?? funNo}>
              <AppIcon name={icon} size={size(40)} color={theme.white} />
            </View>
          ) : null,
        )}
      </Dimmed>
      <Gap weight={50} />
      <ReadingsLine texts={[reading('inhum', t('indoor'), '%'), reading('outhum', t('outdoor'), '%')]} />
      <Stage>
        <AirDial picture="panel/fresh-air/air" animation="auto-ring" above={reading('inco2', 'CO2', '')} below="PM2.5(ug/m3)" />
      </Stage>
      <Fold />
      <Gap weight={10} />
      <FunNoBox readouts={filterReadouts} />
      <Gap weight={40} />
      <ButtonRow>
        <ChoiceButton
          funNo="mode"
          name={t('combined_ventilate_mode')}
          icon={mode?.icon ?? 'freshair_ventilate'}
          label={t(mode?.text ?? 'combined_ventilate_mode')}
          options={asOptions(offeredEntries(device, 'mode', ventilationModes), t)}
          tint={levelTint}
          disabled={!on}
        />
        <StepperButton
          {...stepper}
          funNo="temp_set"
          icon="heater_temp"
          label={t('combined_temp_set')}
          unit="℃"
          usualForSteps={{ min: 16, max: 30, step: 1 }}
        />
        <StepperButton {...stepper} funNo="humidity_setting" icon="aircon_mode_hum" label={t('combined_humidity_set')} unit="%" />
        <SheetButton
          icon="freshair_wind"
          label={t('combined_fan_set')}
          disabled={!on}
          sheet={(opened) => (
            <FadeSelectModal
              {...opened}
              tint={tint}
              options={getDeviceFunValidValsArray(device, 'windspeed')}
              currentValue={checkParseInt(values.windspeed)}
              confirm={(value) => write([{ funNo: 'windspeed', value, hold: true }])}
            />
          )}
        />
      </ButtonRow>
      <Gap weight={134} />
      <PowerRow more={(opened) => <ReadingsSheet {...opened} tint={tint} pills readings={airTemperatures} />} />
      <Gap weight={196} />
    </PanelColumn>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  statuses: { position: 'absolute', top: size(25), right: size(30), gap: size(50) },
  daysLine: { marginTop: 'auto' },
  days: { fontWeight: '600' },
}));
