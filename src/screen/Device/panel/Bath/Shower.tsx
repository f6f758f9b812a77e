/*
 * Shows a shower's readings and, on an arch below them, one row of buttons for the outlet and one
 * for the mode. Shower only reads values; the writing is left to Choices and to the slider in
 * WantedTemperature. Mode, consumption and wanted temperature appear only if the device has them,
 * whereas both button rows are rendered regardless.
 */
import { Text, View } from 'react-native';
import { Slider } from '#/common/slider/Slider';
import { checkParseInt } from '#/core/format/check';
import type { GlyphName } from '#/img/glyph';
import { useText, type TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { makeStyles } from '#/theme/theme';
import { Fold, Gap, PanelColumn } from '../kit/PanelColumn';
import { useFunSlider } from '../kit/useFunSlider';
import { usePanelDevice } from '../kit/usePanelDevice';
import { Arch, RoundButton, DiscRow } from './pieces';

/**
 * The value is what gets written to the device and compared with its reading; it is also the React
 * key, so it must be unique within a list.
 */
type Choice = readonly [value: number, title: TextKey, icon: GlyphName];

const outlets: Choice[] = [
  [1, 'waterAll', 'kl_waterAll'],
  [2, 'waterhand', 'kl_waterhand'],
  [3, 'waterTop', 'kl_waterTop'],
];
/**
 * The list order is the order on screen, so 0, which stops the water, comes last. Shower also
 * looks up its status line here.
 */
const modes: Choice[] = [
  [1, 'continuous_water_discharge', 'kl_waterStart'],
  [2, 'drain_cold_water', 'kl_clearCold'],
  [0, 'stop_discharge_water', 'kl_waterStop'],
];

export default function Shower() {
  const styles = useStyles();
  const t = useText();
  const { values, has } = usePanelDevice();
  // Takes the title of the running mode and not its number, so mode 0 still passes the check
  // before t and shows its text. A value outside the list gives undefined and an empty line.
  const mode = modes.find(([value]) => value === checkParseInt(values.watermode))?.[1];
  return (
    <PanelColumn>
      <Gap weight={1} />
      {has('watermode') ? <Text style={styles.state}>{mode && t(mode)}</Text> : null}
      {has('waterconsume') ? <Text style={styles.line}>{`${t('water_consumption1')}: ${checkParseInt(values.waterconsume)}L`}</Text> : null}
      <Gap weight={1} />
      <Text style={styles.line}>{t('combined_current_water_temp')}</Text>
      <Text allowFontScaling={false} style={styles.degrees}>
        {values.watertemp || 0}
        <Text style={styles.unit}>℃</Text>
      </Text>
      {has('setwatertemp') ? <WantedTemperature /> : null}
      <Gap weight={1} />
      <Fold />
      <Arch>
        <Choices funNo="wateroutlet" choices={outlets} />
        <Choices funNo="watermode" choices={modes} />
      </Arch>
    </PanelColumn>
  );
}

/**
 * Draws one button per choice and writes its number to the given function. Pressing the chosen
 * button writes the same number again. The buttons are disabled for any falsy online state,
 * undefined included.
 */
function Choices({ funNo, choices }: { funNo: FunKey; choices: readonly Choice[] }) {
  const t = useText();
  const { device, values, write } = usePanelDevice();
  return (
    <DiscRow>
      {choices.map(([value, title, icon]) => (
        <RoundButton
          key={value}
          icon={icon}
          label={t(title)}
          chosen={value === checkParseInt(values[funNo])}
          disabled={!device.online}
          onPress={() => write([{ funNo, value }])}
        />
      ))}
    </DiscRow>
  );
}

/**
 * Being a component of its own, it runs the slider hook only when Shower finds that the device has
 * this function, without making a hook call conditional.
 */
function WantedTemperature() {
  const styles = useStyles();
  const t = useText();
  const slider = useFunSlider('setwatertemp', { max: 45 });
  // Keeps the slider's limits but sets the step to 1. It is passed after the spread slider props,
  // so it replaces their range.
  const range = { ...slider.range, step: 1 };
  return (
    <View style={styles.wanted}>
      <Text style={styles.line}>{`${t('combined_set_water_temp')} ${Math.round(slider.value)}℃`}</Text>
      <View style={styles.slider}>
        <Text style={styles.end}>{`${range.min}℃`}</Text>
        <View style={styles.track}>
          <Slider {...slider} range={range} name={t('combined_set_water_temp')} unit="℃" />
        </View>
        <Text style={styles.end}>{`${range.max}℃`}</Text>
      </View>
    </View>
  );
}

/**
 * Tabular figures are equally wide, so a changing number doesn't shift the text around it.
 */
const useStyles = makeStyles((theme, size) => ({
  state: { textAlign: 'center', fontSize: size(34), fontWeight: '500', color: theme.textDefault },
  line: { marginTop: size(12), textAlign: 'center', fontSize: size(28), fontVariant: ['tabular-nums'], color: theme.text9 },
  degrees: { fontSize: size(140), fontWeight: '200', fontVariant: ['tabular-nums'], color: theme.textDefault },
  unit: { fontSize: size(50) },
  wanted: { width: size(640), maxWidth: '100%' },
  slider: { flexDirection: 'row', alignItems: 'center', gap: size(20) },
  track: { flex: 1 },
  end: { fontSize: size(24), fontVariant: ['tabular-nums'], color: theme.text9 },
}));
