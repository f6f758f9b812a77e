import { View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { halo } from '#/common/display/halo';
import { checkTrueOrFalse } from '#/core/format/check';
import { allNamedOptions, asOptions, namedOptions } from '#/device/climateOptions';
import { babyGears, entryOf, fanModes } from '#/device/climateTables';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { GifConfig } from '../../../page/GifConfig';
import { SwitchRow } from '../../kit/FunRows';
import { ChoiceButton, ButtonRow, ModeControl } from '../../kit/ModeControl';
import { Fold, Gap, PanelColumn, Stage, Top } from '../../kit/PanelColumn';
import { PanelSheet, type Opened } from '../../kit/PanelSheet';
import { usePageBackground } from '../../kit/usePageBackground';
import { useSheetTint } from '../colors';
import { PanelAnimation } from '../PanelAnimation';
import { PowerRow } from '../PowerRow';
import { StepperButton } from '../StepperButton';
import { usePanelDevice } from '../../kit/usePanelDevice';

const sideways = { icon: 'fan_lr_shake_head', text: 'left_right_head_shaking' } as const;
const upAndDown = { icon: 'fan_tb_shake_head', text: 'top_bottom_head_shaking' } as const;

/** A fan swings by a switch, or by a choice of angles. */
const swings = [
  { ...sideways, funNo: 'swing_switch', angles: false },
  { ...sideways, funNo: 'swing_switch_angle', angles: true },
  { ...upAndDown, funNo: 'ud_swing_angle', angles: true },
  { ...upAndDown, funNo: 'ud_swing_switch', angles: false },
] as const;

const extras = [
  ['display_switch', 'combined_screen_show'],
  ['mute', 'mute'],
  ['waterions', '净离子'],
  ['temp_wind_switch', '风随温变'],
] as const;

export default function ElectricFan() {
  const styles = useStyles();
  const t = useText();
  const tint = useSheetTint('violet');
  const { device, values, on, has, write } = usePanelDevice();
  const turning = on && !!device.hasBg;
  const mode = entryOf(fanModes, values.mode || 'normal');
  const modes = fanModes.filter((entry) => namedOptions(device, 'mode').some(({ value }) => value === entry.value));
  const switches = extras.filter(([funNo]) => has(funNo));
  const choice = { tint, veiled: true, staysOpen: true, hold: false, disabled: !on };
  const gear = { funNo: 'gear', icon: 'aircon_mode_wind', label: t('wind_speed'), disabled: !on || values.mode === 'storm' } as const;
  usePageBackground(GifConfig.kavra_fan, on, { ownAnimation: true });

  const gearKey =
    values.mode === 'baby' ? (
      <ChoiceButton {...choice} {...gear} options={asOptions(babyGears, t)} />
    ) : (
      <StepperButton
        {...gear}
        named={(value) => t('gear_value', { value })}
        usual={{ min: 0, max: 5, step: 1 }}
        rule="unit"
        fallback={1}
        tint={tint}
      />
    );
  const more = (opened: Opened & { name: string }) => (
    <PanelSheet {...opened} tint={tint} veiled>
      <View style={styles.switches}>
        {switches.map(([funNo, text]) => (
          <SwitchRow key={funNo} funNo={funNo} title={t(text)} hold={false} />
        ))}
      </View>
    </PanelSheet>
  );
  return (
    <PanelColumn>
      <Top weight={100}>
        <Stage>{turning ? <Glow /> : null}</Stage>
        <Gap weight={100} least={0} />
        <Stage>
          <Fan turning={turning} />
        </Stage>
      </Top>
      <Fold />
      <Gap weight={100} />
      <ButtonRow>
        {has('mode') ? (
          <ChoiceButton
            {...choice}
            funNo="mode"
            name={t('mode')}
            icon={mode?.icon ?? 'fan_wind_mode_normal'}
            label={t(mode?.text ?? 'unknown')}
            options={asOptions(modes, t)}
          />
        ) : null}
        {has('gear') ? gearKey : null}
        {swings
          .filter(({ funNo }) => has(funNo))
          .map(({ funNo, icon, text, angles }) => {
            const key = { icon, label: t(text), disabled: !on };
            if (angles) return <ChoiceButton key={funNo} {...choice} {...key} funNo={funNo} options={allNamedOptions(device, funNo)} />;
            const swinging = checkTrueOrFalse(values[funNo]);
            return (
              <ModeControl
                key={funNo}
                {...key}
                checked={swinging}
                dimmed={!swinging}
                onPress={() => write([{ funNo, value: !swinging }])}
              />
            );
          })}
      </ButtonRow>
      <Gap weight={134} />
      <PowerRow more={switches.length > 0 ? more : undefined} />
      <Gap weight={196} />
    </PanelColumn>
  );
}

function Glow() {
  const styles = useStyles();
  const { theme } = useTheme();
  return (
    <View style={styles.upper}>
      <View style={[styles.glow, halo(theme.white, 'circle closest-side')]} />
    </View>
  );
}

function Fan({ turning }: { turning: boolean }) {
  const styles = useStyles();
  if (!turning) return <CommonImage name="panel/fan/fan_off" style={styles.fan} />;
  return (
    <View style={styles.fan}>
      <CommonImage name="panel/fan/fan_stand" style={styles.stand} />
      <PanelAnimation name="fan" style={styles.head} />
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  fan: { width: size(400), height: size(549) },
  stand: { position: 'absolute', top: size(400), left: size(181), width: size(38), height: size(150) },
  head: { position: 'absolute', top: size(-150), left: size(-175), width: size(750), height: size(700) },
  // Down to the middle of the head.
  upper: { position: 'absolute', top: 0, bottom: size(349) },
  glow: { width: size(700), height: '200%', opacity: 0.5 },
  switches: { paddingTop: size(50) },
}));
