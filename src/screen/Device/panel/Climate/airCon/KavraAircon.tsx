import { Text, View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { toast } from '#/common/overlay/toast';
import { Slider } from '#/common/slider/Slider';
import { checkParseFloat } from '#/core/format/check';
import { decimalsOf } from '#/device/climate';
import {
  changeTemperature,
  featureName,
  featuresOf,
  kavraState,
  kavraTemperatureRange,
  toggleEnergySaver,
  toggleFeature,
} from '#/device/climateKavra';
import { modeConfig } from '#/device/climateModes';
import { asOptions, offeredChoices } from '#/device/climateOptions';
import { getFunValType } from '#/device/funs';
import type { PictureName } from '#/img/picture';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { GifConfig } from '../../../page/GifConfig';
import { ChoiceButton, ButtonRow, SheetButton } from '../../kit/ModeControl';
import { PageText } from '../../kit/PageText';
import { Dimmed, Fold, Gap, PanelColumn, ReadingsLine, Stage } from '../../kit/PanelColumn';
import { StepButton } from '../../kit/StepDial';
import { useFunSlider } from '../../kit/useFunSlider';
import { usePageBackground } from '../../kit/usePageBackground';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { colors, useSheetTint } from '../colors';
import { PowerRow } from '../PowerRow';
import { FeatureSheet, LevelSheet, useOutcome, WindSpeedSheet } from './KavraSheets';

const airPictures: Partial<Record<string, PictureName>> = {
  cold: 'panel/aircon-kavra/cold',
  hot: 'panel/aircon-kavra/heat',
  arefaction: 'panel/aircon-kavra/hum',
  wind: 'panel/aircon-kavra/wind',
};

export default function KavraAircon() {
  const t = useText();
  const tint = useSheetTint('blue');
  const { device, values, has } = usePanelDevice();
  const { on, mode, setsWindSpeed, savesEnergy } = kavraState(values);
  const { airFlows, sweepLists, energySavers, extras } = featuresOf(device);
  const modes = offeredChoices(device, 'mode', modeConfig);
  const current = modes.find(({ name }) => name === mode);
  const decimals = decimalsOf(device, 'settemp');
  const degrees = checkParseFloat(values.settemp, 16);
  const temperature = decimals ? degrees.toFixed(decimals) : String(degrees);
  const WindSheet = String(getFunValType(device, 'windspeed')) === '2' ? LevelSheet : WindSpeedSheet;
  usePageBackground(GifConfig.kavra_aircon, on);

  /** A button that the mode doesn't allow is dimmed, and says why. */
  const needing = (allowed: boolean, tip: string) => ({
    disabled: !on,
    dimmed: !allowed,
    mayOpen() {
      if (!allowed) toast(tip);
      return allowed;
    },
  });

  return (
    <PanelColumn>
      <Gap weight={50} />
      <ReadingsLine texts={[has('curtemp') && `${t('indoor')} ${checkParseFloat(values.curtemp).toFixed(1)}℃`]} />
      <Gap weight={40} />
      <Stage>
        <Unit on={on} air={airPictures[mode] ?? 'panel/aircon-kavra/auto'} temperature={temperature} />
      </Stage>
      <Temperature text={temperature} />
      <Fold />
      <Gap weight={70} />
      <ButtonRow>
        <ChoiceButton
          funNo="mode"
          name={t('mode')}
          icon={current?.icon ?? 'aircon_fan_auto'}
          label={t(current?.text ?? 'unknown')}
          options={asOptions(modes, t)}
          usual={String(modeConfig.auto.val)}
          tint={tint}
          disabled={!on}
        />
        <SheetButton
          icon="fan_wind_mode_normal"
          label={t('wind_speed')}
          {...needing(setsWindSpeed, t('kv_speed_tip'))}
          sheet={(opened) => <WindSheet {...opened} funNo="windspeed" />}
        />
        {airFlows.length > 0 ? (
          <SheetButton
            icon="aircon_mode_guide"
            label={t('guide_wind')}
            disabled={!on}
            sheet={(opened) => <FeatureSheet {...opened} features={airFlows} toggle={toggleFeature} />}
          />
        ) : null}
        {sweepLists.map((sweep) => (
          <SheetButton
            key={sweep.funNo}
            icon={sweep.icon}
            label={featureName(sweep, t)}
            disabled={!on}
            sheet={(opened) => <LevelSheet {...opened} funNo={sweep.funNo} />}
          />
        ))}
        <SheetButton
          icon="aircon_mode_eco"
          label={t('eco')}
          {...needing(savesEnergy, t('mode_eco') + t('kv_cold_tip'))}
          sheet={(opened) => <FeatureSheet {...opened} features={energySavers} toggle={toggleEnergySaver} closes />}
        />
      </ButtonRow>
      <Gap weight={110} />
      <PowerRow
        hold
        showPower={has('switch')}
        moreWhileOff
        more={extras.length > 0 ? (opened) => <FeatureSheet {...opened} features={extras} toggle={toggleFeature} /> : undefined}
      />
      <Gap weight={130} />
    </PanelColumn>
  );
}

function Unit({ on, air, temperature }: { on: boolean; air: PictureName; temperature: string }) {
  const styles = useStyles();
  return (
    <View aria-hidden style={styles.stage}>
      <CommonImage name={on ? 'panel/aircon-kavra/aircon_on' : 'panel/aircon-kavra/aircon_off'} style={styles.unit} />
      {on ? <CommonImage name={air} style={styles.air} /> : null}
      <View style={styles.badge}>
        <CommonImage name="panel/aircon-kavra/smalltemp" fills />
        <Text allowFontScaling={false} style={styles.badgeText}>{`${temperature}℃`}</Text>
      </View>
    </View>
  );
}

/** Minus and plus always take taps, so that they can say why they refuse. */
function Temperature({ text }: { text: string }) {
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const t = useText();
  const act = useOutcome();
  const { device, values } = usePanelDevice();
  const { on, setsTemperature } = kavraState(values);
  const slider = useFunSlider('settemp');
  const disabled = !on || !setsTemperature;
  const step = (direction: 1 | -1) => act(changeTemperature(device, values, direction, t));
  return (
    <Dimmed when={disabled} style={styles.temperature}>
      <View style={styles.stepper}>
        <StepButton direction={-1} onStep={step} />
        <PageText units={80} style={styles.degrees}>
          {text}
          <Text style={styles.degreeSign}>℃</Text>
        </PageText>
        <StepButton direction={1} onStep={step} />
      </View>
      <Slider
        {...slider}
        name={t('set_temp')}
        unit="℃"
        range={kavraTemperatureRange(device)}
        fillColor={theme.brightMint}
        restColor={theme.halfWhite}
        disabled={disabled}
      />
    </Dimmed>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  stage: { width: size(562), height: size(370) },
  unit: { width: size(562), height: size(231) },
  air: { position: 'absolute', top: size(187), width: size(562), height: size(173) },
  badge: { position: 'absolute', top: size(44), right: size(44), width: size(104), height: size(38), justifyContent: 'center' },
  badgeText: { textAlign: 'center', fontSize: size(24), color: theme.badgeInk },
  temperature: { width: size(570), alignItems: 'stretch' },
  stepper: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  degrees: { fontWeight: '500' },
  degreeSign: { fontSize: size(24) },
}));
